/*
 * Maps the codes of a cleaning robot to what its panel shows: a status to a text and two keys, and
 * the value of a setting to a label with an icon or an explanation. A status is looked up by its
 * code as text, and one without a row gets a general state from the reader of the table. In
 * `roomTypes` the order carries the meaning: the reader takes `type - 1` as the index, so type 4
 * is 'kitchen', and a name inserted in the middle would rename the types after it.
 */
import type { GlyphName } from '#/img/glyph';
import type { TextKey } from '#/locales/text';

/** What the two keys of the panel offer while the robot does this. `idle`: it can be set up for its next task. */
export type RobotState = {
  /**
   * Not unique: codes 3 and 4 share one text, so a state can't be told apart by it.
   */
  text: TextKey;
  /**
   * 'resume' belongs to the paused states 3, 4, 21 and 99. 'start' doesn't mean that the robot is
   * doing nothing: it is also offered while the mop dries, at code 8.
   */
  first: 'start' | 'pause' | 'resume';
  /**
   * 'charge' occurs only in standby, code 2. States at the base, such as charging at code 6, offer
   * 'base', and a task under way, such as code 1, offers 'end'.
   */
  second: 'end' | 'charge' | 'base';
  /**
   * Can't be derived from `first`: code 25 offers 'pause' and is idle, while codes 5, 27 and 97
   * offer 'start' and are not. It is left out rather than set to false, so test it for truth and
   * not against false.
   */
  idle?: true;
};

/** By the code in `status`. */
export const DEVICE_STATUS_MAP: Readonly<Record<number, RobotState>> = {
  1: { text: '正在清扫', first: 'pause', second: 'end' },
  2: { text: '待机', first: 'start', second: 'charge', idle: true },
  3: { text: '暂停', first: 'resume', second: 'end' },
  4: { text: '暂停', first: 'resume', second: 'end' },
  5: { text: '正在回充', first: 'start', second: 'end' },
  6: { text: '正在充电', first: 'start', second: 'base', idle: true },
  7: { text: '正在拖地', first: 'pause', second: 'end' },
  8: { text: '拖布烘⼲中', first: 'start', second: 'base', idle: true },
  9: { text: '拖布清洗中', first: 'pause', second: 'end' },
  10: { text: '正在回洗', first: 'pause', second: 'end' },
  11: { text: '正在建图', first: 'start', second: 'base', idle: true },
  12: { text: '正在清洁', first: 'pause', second: 'end' },
  13: { text: '充电完成', first: 'start', second: 'base', idle: true },
  14: { text: '正在升级', first: 'start', second: 'base', idle: true },
  15: { text: '召唤清洁', first: 'start', second: 'end', idle: true },
  16: { text: '基站修复中', first: 'start', second: 'base', idle: true },
  17: { text: '正在返回安装拖布', first: 'pause', second: 'end' },
  18: { text: '正在返回拆卸拖布', first: 'pause', second: 'end' },
  19: { text: '上下⽔⾃检中', first: 'start', second: 'end', idle: true },
  20: { text: '清洗拖布并补⽔', first: 'pause', second: 'end' },
  21: { text: '暂停清洗', first: 'resume', second: 'end', idle: true },
  22: { text: '正在集尘', first: 'start', second: 'base', idle: true },
  23: { text: '遥控清扫', first: 'pause', second: 'end' },
  24: { text: '正在智能补电', first: 'start', second: 'base', idle: true },
  25: { text: '正在⼆次清洁', first: 'pause', second: 'base', idle: true },
  26: { text: '正在跟随', first: 'pause', second: 'end' },
  27: { text: '局部清洁', first: 'start', second: 'end' },
  28: { text: '正在返回集尘', first: 'pause', second: 'end' },
  29: { text: '等待任务', first: 'start', second: 'base', idle: true },
  30: { text: '正在基站清洁', first: 'start', second: 'end', idle: true },
  97: { text: '快捷指令任务中', first: 'start', second: 'end' },
  98: { text: '视频任务中', first: 'pause', second: 'end' },
  99: { text: '视频任务暂停', first: 'resume', second: 'end', idle: true },
};

/**
 * `value` is the device's own code as text, and the order of a list is free of it: the modes run
 * '2', '1', '0'. `robotSetup` falls back to mode '2', suction '0' and route '1', so these must
 * stay among the options. Other code depends on the values too: a suction other than '0' or '1'
 * counts as strong and, unless the robot only mops, brings route '2' with it when a mode is
 * tapped.
 */
type FunctionOption = { value: string; text: TextKey; icon: GlyphName };

/** The values of `switch_sweepmop`. */
export const modeFunctions: readonly FunctionOption[] = [
  { value: '2', text: '扫地', icon: 'cleaner_standard' },
  { value: '1', text: '拖地', icon: 'cleaner_mop' },
  { value: '0', text: '扫拖', icon: 'cleaner_sweepmop' },
];

/** The values of `suction_setting`. */
export const powerFunctions: readonly FunctionOption[] = [
  { value: '0', text: 'quiet', icon: 'cleaner_quiet' },
  { value: '1', text: 'standard', icon: 'cleaner_standard' },
  { value: '2', text: 'strong', icon: 'cleaner_powerful' },
  { value: '3', text: '超强', icon: 'cleaner_super_strong' },
];

/** The values of `clean_route`. */
export const routeFunctions: readonly FunctionOption[] = [
  { value: '1', text: '日常', icon: 'cleaner_quick' },
  { value: '2', text: '精细', icon: 'cleaner_daily' },
  { value: '3', text: 'depth', icon: 'cleaner_precise' },
  { value: '4', text: '快速', icon: 'cleaner_deep' },
];

/** A choice of the base station. Titles that are no text keys are shown as they are. */
export type CleanerOption = { value: string; title: TextKey | `${number}h`; explain: TextKey };

/** How long the mop is dried. */
export const hourConfig: readonly CleanerOption[] = [
  { value: '2', title: '2h', explain: '建议气候干燥环境中选择2h。' },
  { value: '3', title: '3h', explain: '建议气候较为舒适的环境中选择3h。' },
  { value: '4', title: '4h', explain: '建议梅雨天或沿海城市选择4h。' },
];

/** When dust is collected. */
export const autoDustConfig: readonly CleanerOption[] = [
  { value: '0', title: '关闭', explain: '关闭后，主机清洁完成返回基站后不自动集尘。' },
  { value: '1', title: '日常', explain: '主机会在每次清洁完成后返回基站集尘，适用于日常清洁维护。' },
  { value: '2', title: 'intelligent', explain: '主机会在清洁中预判尘盒状态，智能返回基站集尘，适用于有宠物或多地毯用户。' },
  { value: '3', title: '舒适', explain: '主机会在完成3次清洁任务后进行集尘，适合较干净环境或小户型。' },
];

/** The water that washes the mop. */
export const mopNum: readonly CleanerOption[] = [
  { value: '0', title: '节水', explain: '适合较干净的环境，节省清洗拖布时的水量。' },
  { value: '1', title: '日常', explain: 'mop_water_daily' },
  { value: '2', title: 'depth', explain: '适合偶尔的深度清洁，清洗拖布时的水量较大。' },
];

/** Its temperature. */
export const mopTemp: readonly CleanerOption[] = [
  { value: '0', title: '常温', explain: '关闭加热，常温洗布省电节能。' },
  { value: '1', title: '微温', explain: '温水洗拖布，溶解常见污渍。' },
  { value: '2', title: '温热', explain: '热水洗拖布，瓦解顽固污渍。' },
  { value: '3', title: '高温', explain: '高温洗拖布，深度消杀除菌。' },
];

/** What an area without a name is called, by its type from 1. Any other type is the last. */
export const roomTypes: readonly TextKey[] = [
  'living_room',
  'bedroom',
  'study',
  'kitchen',
  'dining_room',
  'bathroom',
  'balcony',
  'hallway',
  'utility_room',
  'cloakroom',
  'guest_room',
  'office',
  'gym',
  'leisure_area',
  'room',
];
