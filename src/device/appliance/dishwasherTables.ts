import type { TextKey } from '#/locales/text';

/** The extra options of a programme. They are device functions, too. */
export type ExtraVal = 'wash_region' | 'additional' | 'air_set_hour';

/** What the user has chosen, as texts. */
export type OverlayFunctionValues = Partial<Record<ExtraVal, string>>;

export type DishWasherProgram = {
  /** The value of `mode` in a command. */
  val: string;
  title: TextKey;
  /** Of the water. */
  degrees?: number;
  /** Usual duration in minutes. It is 0 when the machine decides it, or the hours of drying storage do. */
  timeContent: number;
  /** The options that it offers, in the order of their rows. */
  extraVals: readonly ExtraVal[];
  /** The values of `additional` and of `wash_region` that it takes. */
  additionalFuncs?: readonly number[];
  washFuncs?: readonly number[];
  /** The minutes that a wash region adds. */
  washFuncsTimeObj?: Readonly<Record<number, number>>;
};

/** The first six are the machine's own, the others are called cloud programmes. */
// prettier-ignore
export const dishWasherList: readonly DishWasherProgram[] = [
  { val: 'germ', title: '消毒洗', degrees: 72, timeContent: 150, extraVals: ['wash_region', 'additional', 'air_set_hour'], additionalFuncs: [0, 9], washFuncs: [1, 2, 3, 130, 131], washFuncsTimeObj: { 1: -5, 2: -5, 3: 0, 130: 25, 131: 35 } },
  { val: 'eco_wash', title: '节能洗', degrees: 51, timeContent: 275, extraVals: ['wash_region', 'additional', 'air_set_hour'], additionalFuncs: [0, 9], washFuncs: [1, 2, 3, 130, 131], washFuncsTimeObj: { 1: -30, 2: -30, 3: 0, 130: 0, 131: 30 } },
  { val: 'auto_wash', title: '智能洗', degrees: 65, timeContent: 0, extraVals: ['air_set_hour'] },
  { val: 'strong_wash', title: '超强洗', degrees: 80, timeContent: 165, extraVals: ['wash_region', 'additional', 'air_set_hour'], additionalFuncs: [0, 9], washFuncs: [1, 2, 3, 130, 131], washFuncsTimeObj: { 1: -15, 2: -15, 3: 0, 130: 15, 131: 30 } },
  { val: 'standard_wash', title: '标准洗', degrees: 70, timeContent: 119, extraVals: ['wash_region', 'additional', 'air_set_hour'], additionalFuncs: [0, 9], washFuncs: [1, 2, 3, 130, 131], washFuncsTimeObj: { 1: -10, 2: -10, 3: 0, 130: 20, 131: 30 } },
  { val: 'wash_dry', title: '一键洗烘', degrees: 70, timeContent: 180, extraVals: ['wash_region', 'additional', 'air_set_hour'], additionalFuncs: [0, 9], washFuncs: [1, 2, 3, 130, 131], washFuncsTimeObj: { 1: -20, 2: -20, 3: 0, 130: 10, 131: 30 } },
  { val: 'single_disinfect', title: '单消毒', degrees: 72, timeContent: 120, extraVals: ['air_set_hour'] },
  { val: 'fast_wash', title: '快速洗', degrees: 45, timeContent: 29, extraVals: ['wash_region'], washFuncs: [1, 2, 3] },
  { val: 'hotpot_wash', title: '火锅洗', degrees: 70, timeContent: 190, extraVals: ['wash_region', 'additional', 'air_set_hour'], additionalFuncs: [0, 9], washFuncs: [1, 2, 3, 130, 131], washFuncsTimeObj: { 1: -35, 2: -35, 3: 0, 130: -5, 131: 30 } },
  { val: 'soak_wash', title: '预冲洗', timeContent: 15, extraVals: ['wash_region', 'additional'], additionalFuncs: [0, 9], washFuncs: [1, 2, 3] },
];

export const singleStorageList: readonly DishWasherProgram[] = [
  { val: 'single_storage', title: '烘干储存', timeContent: 0, extraVals: ['air_set_hour'] },
];

export const cleanList: readonly DishWasherProgram[] = [
  { val: 'self_clean', title: '自清洁', degrees: 70, timeContent: 130, extraVals: ['additional', 'air_set_hour'], additionalFuncs: [0, 9] },
];

export const extraValMap = {
  wash_region: { title: '分层洗', content: '可选择洗涤区域', icon: 'dishwasher_layered_washing' },
  additional: { title: '附加功能', content: '选择附加功能', icon: 'dishwasher_additional_function' },
  air_set_hour: { title: '烘干储存', content: '可设置烘干储存时长', icon: 'dishwasher_drying_storage' },
} as const;

/** `funNo` reports whether there is enough of it. */
export const consumablesList = [
  { title: '漂洗剂', funNo: 'bright_lack' },
  { title: '洗碗盐', funNo: 'softwater_lack' },
] as const;
