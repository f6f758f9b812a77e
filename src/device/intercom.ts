// Which of our devices the wall intercom panel shows, what it calls them, and how it draws them.
import { CategoryEnum } from '#/service/kinds';
import type { DeviceRecord } from '#/service/records';

type Table = Readonly<Partial<Record<string, string>>>;

/** By category id. */
export const DeviceType: Table = { 10: 'light', 12: 'curtain', 6: 'air_condition', 5: 'music', 7: 'floor_heat', 8: 'fan_controller' };

/** By page type. */
export const LightSubType: Table = {
  defaultlight: 'light_only',
  ajustlight: 'light_brightness',
  templight: 'light_brightness_colortemp',
  hsvlight: 'light_brightness_color',
  colorlight: 'light_brightness_color',
  colorlight_bw: 'light_brightness_color',
};

export const DeviceIconType: Table = {
  light: 'list_block_light',
  curtain_hor1: 'list_block_horcurtain',
  curtain_ver1: 'list_block_horcurtain',
  curtain_ver2: 'list_block_horcurtain',
  air_condition: 'list_block_aircon',
  music: 'list_block_sonos',
  floor_heat: 'list_block_floorheat',
  fan_controller: 'list_block_freshair',
};

export const DeviceIconColorType: Table = {
  light: '#FFDB0F',
  curtain: '#8565FB',
  air_condition: '#57A1FF',
  music: '#9341FA',
  floor_heat: '#FD981E',
  fan_controller: '#55CBFF',
};

/** Picture names by a scene's icon index. */
export const SceneIconMap = ([0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11] as const).map(
  (index) => `scene/intercom/intercom_scene_${index}` as const,
);

/** Whether the panel can show a device. Its newer firmware, `isNewPatch`, supports more categories. */
export function suitsIntercom({ categoryId, pageType }: DeviceRecord, isNewPatch: boolean) {
  if (categoryId === CategoryEnum.light) return !['light_control', 'light_control_lt', 'multi_light'].includes(pageType ?? '');
  if (categoryId === CategoryEnum.air_con) return pageType === 'defaultaircon';
  if (categoryId === CategoryEnum.floor_heat || categoryId === CategoryEnum.fresh_air) return isNewPatch;
  return categoryId === CategoryEnum.curtain || categoryId === CategoryEnum.music;
}
