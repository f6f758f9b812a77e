/*
 * Describes as data what each oven mode accepts, which tab offers it and how steam levels and
 * microwave powers are named. The wheels and the commands are derived from these fields: a mode
 * without `weight` gets no weight wheel, and one without `pre_heat` sends no such key. `ovenTabs`
 * cuts `workModeDetails` by position, at 4, 12 and 14, so adding, moving or removing a mode means
 * checking those cuts. The option lists at the end pair the values of a setting with their texts.
 */
import type { GlyphName } from '#/img/glyph';
import type { TextKey } from '#/locales/text';

/** A range, or its only value. */
type Bounds = readonly [lowest: number, highest?: number];

/**
 * `work_mode` must be unique, since a mode is found by the first match. Durations are split by 60
 * over two wheels: [1, 90] gives hours 0 and 1, with minutes 1 to 59 under the first and 0 to 30
 * under the second. The microwave's [5, 5940] gives minutes 0 to 99 and seconds in the same way.
 * `real_fire_power` fills a wheel for `microwave_1`; for other modes it is the choice of an
 * assisting power, where '0' is off.
 */
export type OvenWorkMode = {
  /** The value of `mode` in a command, and the name of the glyph. */
  work_mode: GlyphName;
  /**
   * Like `content`, a text key that happens to read as finished text, so new wording needs an
   * entry in the locales.
   */
  name: TextKey;
  content: TextKey;
  /** In ℃, in steps of 5 unless told. */
  temperature?: Bounds;
  /**
   * Counted from the lower bound, so the upper one is offered only if whole steps reach it: [60,
   * 100] in steps of 5 gives 9 values, [25, 45] in steps of 1 gives 21.
   */
  temperatureStep?: number;
  /** In minutes; of the microwave in seconds. */
  work_minute?: Bounds;
  /** In grams. */
  weight?: Bounds;
  /** It can preheat first. */
  pre_heat?: true;
  /** It takes a steam level. */
  steam_quantity?: true;
  /** The microwave powers that it takes. */
  real_fire_power?: readonly string[];
};

// prettier-ignore
export const workModeDetails: readonly OvenWorkMode[] = [
  { work_mode: 'pure_steam_2', name: '蒸汽预热', content: '蒸汽预热腔体', temperature: [60, 100] },
  { work_mode: 'pure_steam_1', name: '纯蒸', content: '纯蒸汽加热', temperature: [60, 100], work_minute: [1, 90], pre_heat: true },
  { work_mode: 'steam_hot_wind_tube_fan_2', name: '高温蒸', content: '蒸汽+烤管烹饪', temperature: [110, 140], work_minute: [1, 120], pre_heat: true },
  { work_mode: 'pure_steam_7', name: '快蒸', content: '微波+蒸汽烹饪', temperature: [100], work_minute: [1, 20], pre_heat: true },
  { work_mode: 'pure_preheat', name: '快速预热', content: '腔体内迅速升温', temperature: [100, 230] },
  { work_mode: 'double_tube_1', name: '上下管烧烤', content: '上下同时加热', temperature: [50, 230], work_minute: [1, 120], pre_heat: true, steam_quantity: true },
  { work_mode: 'hot_wind_tube_fan_1', name: '热风烧烤', content: '适合多层烘烤', temperature: [100, 250], work_minute: [1, 120], pre_heat: true, steam_quantity: true, real_fire_power: ['0', '1', '3'] },
  { work_mode: 'double_tube_fan', name: '上下管+风扇', content: '多层均匀烘烤', temperature: [100, 230], work_minute: [1, 120], pre_heat: true, steam_quantity: true },
  { work_mode: 'underside_tube_1', name: '下管烧烤', content: '底部加热上色', temperature: [60, 100], work_minute: [1, 120], pre_heat: true },
  { work_mode: 'above_inside_outside_tube_fan', name: '双上管+风扇', content: '适合烤大块肉', temperature: [100, 230], work_minute: [1, 120], pre_heat: true, steam_quantity: true, real_fire_power: ['0', '1', '3'] },
  { work_mode: 'above_inside_outside_tube', name: '双上管烧烤', content: '烧烤扁平食物', temperature: [100, 230], work_minute: [1, 120], pre_heat: true, steam_quantity: true },
  { work_mode: 'underside_tube_hot_wind_tube_fan', name: '下管热风对流', content: '底部均匀烘烤', temperature: [100, 230], work_minute: [1, 120], pre_heat: true, steam_quantity: true, real_fire_power: ['0', '1', '3'] },
  { work_mode: 'microwave_1', name: '微波', content: '禁止放入金属', work_minute: [5, 5940], real_fire_power: ['1', '3', '5', '8', '10'] },
  { work_mode: 'unfreeze_1', name: '解冻', content: '肉类等解冻', weight: [100, 2000] },
  { work_mode: 'above_tube_fan_2', name: '空气炸', content: '食物焦酥香脆', temperature: [100, 230], work_minute: [1, 120] },
  { work_mode: 'pure_steam_5', name: '发酵', content: '面团酸奶等发酵', temperature: [25, 45], temperatureStep: 1, work_minute: [10, 720] },
  { work_mode: 'hot_wind_tube_fan_4', name: '保温', content: '保持食物温度', temperature: [60], work_minute: [1, 180] },
  { work_mode: 'hot_wind_tube_fan_7', name: '暖碟', content: '保持餐具温度', temperature: [60, 80], work_minute: [1, 180] },
  { work_mode: 'hot_wind_tube_fan_3', name: '烘干', content: '烘干炉腔积水', work_minute: [30, 300] },
  { work_mode: 'scale_clean', name: '保养', content: '搭配柠檬酸使用', work_minute: [40] },
  { work_mode: 'pure_steam_3', name: '杀菌', content: '餐具等高温杀菌', temperature: [100], work_minute: [10, 120] },
  { work_mode: 'clean', name: '自清洁', content: '烹饪后清洁腔体', temperature: [100], work_minute: [20] },
  { work_mode: 'hot_wind_tube_fan_5', name: '果蔬风干', content: '风干果干肉干', temperature: [40, 100], temperatureStep: 1, work_minute: [20, 300] },
];

/** The tabs in which the modes are offered. */
export const ovenTabs = [
  { title: '专业蒸', modes: workModeDetails.slice(0, 4) },
  { title: '专业烤', modes: workModeDetails.slice(4, 12) },
  { title: '微波', modes: workModeDetails.slice(12, 14) },
  { title: '贴心功能', modes: workModeDetails.slice(14) },
] as const;

/**
 * The values are text because they are compared strictly with the text of the wheels: a numeric 8
 * would not match '8', and the power would be shown as unknown.
 */
type Named = readonly { value: string; text: TextKey }[];

/**
 * The chosen value goes through `Number` before it is sent, '2' becoming 2, so it has to be
 * numeric text. '0' is also where `noExtras` starts.
 */
export const steamQuantityOptions: Named = [
  { value: '0', text: '无' },
  { value: '1', text: '小' },
  { value: '2', text: '中' },
  { value: '3', text: '大' },
];

/** The powers of the microwave. */
export const firePowerList: Named = [
  { value: '1', text: '低火' },
  { value: '3', text: '中低火' },
  { value: '5', text: '中火' },
  { value: '8', text: '中高火' },
  { value: '10', text: '高火' },
];

/** The powers with which the microwave assists another mode. */
export const firePowerRowList: Named = [
  { value: '0', text: '关闭' },
  { value: '1', text: '低火' },
  { value: '3', text: '中低' },
  { value: '5', text: '中火' },
  { value: '8', text: '中高' },
  { value: '10', text: '高火' },
];
