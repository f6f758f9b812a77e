// Which rows the property editor shows, and in which order.
import { checkParseInt, checkTrueOrFalse } from '#/core/format/check';
import type { TextKey } from '#/locales/text';
import type { DeviceProperty } from '#/service/device';
import { isShown, valueKindOf, type ValueKind } from './property';

/** `range` is the number sheet with quick values. It always writes through the device. */
export type Editor = ValueKind | 'range';

type Dedicated = {
  /** Two keys are a pair under `title`, shown only together. */
  keys: string[];
  editor: Editor;
  title?: TextKey;
  /** In place of the property's own. */
  unit?: string;
  /** Of an action. */
  button?: TextKey;
  /** Left out while this property is 1. */
  unless?: string;
  /** Shown, indented, while this switch is on. */
  under?: string;
};

const under = 'p_ind_led_en';

const dedicated: Dedicated[] = [
  { keys: ['l_min_level', 'l_max_level'], editor: 'range', title: 'combined_bright_setting', unit: '%' },
  { keys: ['l_min_temp', 'l_max_temp'], editor: 'range', title: '灯具色温设置', unit: 'k' },
  { keys: ['s_i_min', 's_i_max'], editor: 'number', title: '光照范围设置' },
  { keys: ['l_t_reverse'], editor: 'switch' },
  { keys: ['s_flip_status'], editor: 'action', button: '翻转' },
  { keys: ['c_cal'], editor: 'action', button: '校准' },
  { keys: ['detection_area'], editor: 'number' },
  { keys: ['l_l_fade_time'], editor: 'range', unit: '' },
  { keys: ['l_t_fade_time'], editor: 'range', unit: '' },
  { keys: ['l_l_inc_dec_time'], editor: 'range', unit: '' },
  { keys: ['l_t_inc_dec_time'], editor: 'range', unit: '' },
  { keys: ['r_delay_time'], editor: 'range' },
  { keys: ['c_delay_time'], editor: 'range' },
  { keys: ['r_trigger_time'], editor: 'range' },
  { keys: ['l_start_up_mode'], editor: 'choice' },
  { keys: ['l_start_up_level'], editor: 'range', unless: 'l_start_up_mode' },
  { keys: ['l_t_start_up_mode'], editor: 'choice' },
  { keys: ['l_start_up_temp'], editor: 'range', unless: 'l_t_start_up_mode' },
  { keys: [under], editor: 'switch' },
  { keys: ['p_ind_led_status'], editor: 'choice', under },
  { keys: ['p_ind_blink_no'], editor: 'range', under },
  { keys: ['p_ind_led_relay_en'], editor: 'switch', under },
  { keys: ['p_ind_led_color'], editor: 'choice', under },
  { keys: ['p_bg_led_color'], editor: 'choice', under },
  { keys: ['p_ind_bg_led_color'], editor: 'choice', under },
  { keys: ['p_move_detect_delay'], editor: 'number', under },
];

const dedicatedKeys = dedicated.flatMap(({ keys }) => keys);

/** The curtain's section edits these. */
const curtainKeys = ['angle_direction', 'position_show_mode', 'c_show_open_type', 'anime_show_mode'];

export type PropertyLine = Pick<Dedicated, 'editor' | 'unit' | 'button'> & {
  property: DeviceProperty;
  inPair?: boolean;
  indented?: boolean;
};

/** A text key is the heading of a pair. */
export function editorLines(properties: readonly DeviceProperty[]): (PropertyLine | TextKey)[] {
  const find = (key?: string) => properties.find((property) => property.key === key);
  const findShown = (key: string) => properties.find((property) => property.key === key && isShown(property));

  const first = dedicated.flatMap(({ keys, title, unless, under: parent, ...looks }) => {
    const found = keys.flatMap((key) => findShown(key) ?? []);
    if (found.length < keys.length || checkParseInt(find(unless)?.value) === 1) return [];
    if (parent && !checkTrueOrFalse(findShown(parent)?.value)) return [];
    const lines = found.map((property) => ({ ...looks, property, inPair: !!title, indented: !!(title ?? parent) }));
    return title ? [title, ...lines] : lines;
  });
  const others = properties.filter((property) => isShown(property) && ![...dedicatedKeys, ...curtainKeys].includes(property.key));
  return [...first, ...others.map((property) => ({ property, editor: valueKindOf(property) }))];
}

/** What can be copied to other devices: the dedicated keys in the editor's order, then the rest as listed. */
export function copyableProperties(properties: readonly DeviceProperty[]) {
  const placeOf = ({ key }: DeviceProperty) => (dedicatedKeys.includes(key) ? dedicatedKeys.indexOf(key) : dedicatedKeys.length);
  return properties.filter(isShown).sort((one, other) => placeOf(one) - placeOf(other));
}
