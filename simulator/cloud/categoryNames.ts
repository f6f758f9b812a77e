import { CategoryEnum } from '#/service/kinds';
import type { Context } from './context';

const names: Record<string, [english: string, chinese: string]> = {
  [CategoryEnum.light]: ['Lighting', '照明'],
  [CategoryEnum.curtain]: ['Shading', '遮阳'],
  [CategoryEnum.air_con]: ['Air conditioning', '空调'],
  [CategoryEnum.floor_heat]: ['Floor heating', '地暖'],
  [CategoryEnum.fresh_air]: ['Fresh air', '新风'],
  [CategoryEnum.music]: ['Music', '背景音乐'],
  [CategoryEnum.camera]: ['Cameras', '监控'],
  [CategoryEnum.panel]: ['Wall switches', '面板开关'],
  [CategoryEnum.movie]: ['Audio and video', '影音'],
  [CategoryEnum.energy]: ['Energy', '能源设备'],
  [CategoryEnum.security]: ['Security', '安防系统'],
  [CategoryEnum.lock]: ['Locks', '门锁'],
  [CategoryEnum.sensor]: ['Sensors', '传感器'],
};

export const categoryName = ({ say }: Context, categoryId: string) => say(...(names[categoryId] ?? ['Other', '其他']));
