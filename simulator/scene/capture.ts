import type { SceneResultItem } from '#/service/ai.types';
import type { FunKey } from '#/service/funKey';
import { isOn } from '../device/behaviour';
import type { Device, Home, SceneAction } from '../world';
import { ResultType } from './run';

export const CAPTURE = 'snapshot_category_device';
const LIGHTS = '10';

export const lightTemplates: Record<string, { name: [english: string, chinese: string]; values: Device['values'] }> = {
  light_bright: { name: ['Bright', '明亮'], values: { switch: 'true', bright: '100', temp: '5000' } },
  light_cosy: { name: ['Cosy', '温馨'], values: { switch: 'true', bright: '40', temp: '2700' } },
  light_off: { name: ['All off', '全关'], values: { switch: 'false' } },
};

const captured: FunKey[] = ['switch', 'mode', 'bright', 'temp', 'settemp', 'windspeed', 'position'];

/** Of a device that is off only that is kept, because another value would switch it on. */
const presentValues = ({ values }: Device): Device['values'] =>
  values.switch !== undefined && !isOn(values.switch) && values.position === undefined ? { switch: values.switch } : values;

/** The actions of a capture or a light template, for some rooms. None for any other template. */
export function templateActions(home: Home, tempId: string, roomIds: readonly string[], categoryIds: readonly string[]) {
  const categories = tempId === CAPTURE ? categoryIds : [LIGHTS];
  return home.devices
    .filter(({ roomId = '', categoryId = '' }) => roomIds.includes(roomId) && categories.includes(categoryId))
    .flatMap((device) => {
      const values = tempId === CAPTURE ? presentValues(device) : lightTemplates[tempId]?.values;
      return captured.flatMap((funNo): (SceneAction & SceneResultItem)[] => {
        const funVal = values?.[funNo];
        if (funVal === undefined || !device.funs.some((fun) => fun.funNo === funNo && fun.canControl !== false)) return [];
        return [{ uuid: '', resultType: ResultType.device, resultId: device.deviceId, funNo, funVal, delayTime: 0 }];
      });
    });
}
