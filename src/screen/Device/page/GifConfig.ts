/* oxlint-disable velquarin/no-color-literal -- The table of page backgrounds, each with its dark and light colours. */
import type { AnimationName } from '#/img/motion';
import type { Scheme } from '#/theme/theme';

/** Top and foot of a gradient. */
type Pair = readonly [string, string];

/** What a panel hands to `changeBg`: `{ ...GifConfig.cold, gif: on ? GifConfig.cold.gif : undefined }`. */
export type Background = {
  key?: string;
  gif?: AnimationName;
  noLoop?: boolean;
  /** The device runs, although no `gif` says so: its panel draws the animation itself. */
  running?: boolean;
  color?: Record<Scheme, Pair>;
  /** A deeper tone of the colour. It lies under the panel's numbers, so that white can be read. */
  deep?: string;
  /** The animation's size in design units. Unless told, it is 600 high and as wide as a phone. */
  style?: { height?: number; aspectRatio?: number };
  /** The animation's place. It stands in the middle, at the top unless told. */
  posStyle?: { top: `${number}%` | number };
  /** Colours of the panel's sheets. */
  sheet?: Partial<Record<Scheme, Pair>>;
};

/** White words can be read on all of it, tabs at rest included. By night its foot is the page's own black. */
const tone = (top: string, foot: string) => ({ dark: [top, `${top}00`], light: [top, foot] }) as const;

const blue = { color: tone('#0D5BDD', '#0B4FC4'), deep: '#0B3DA6' } as const;
const orange = { color: tone('#AE4507', '#9C3E0C'), deep: '#8F2F08' } as const;
const azure = { color: tone('#0770B4', '#075F9E'), deep: '#075985' } as const;
const green = { color: tone('#02746B', '#015E5C'), deep: '#0B5C56' } as const;
const sky = { color: tone('#10739B', '#0C6390'), deep: azure.deep } as const;

const cold = { ...blue, gif: 'cold-air', sheet: { dark: ['#21304C', '#222222'], light: ['#324E7F', '#213B65'] } } as const;
const hot = { ...orange, gif: 'warm-air', sheet: { dark: ['#402A14', '#222222'], light: ['#66482A', '#553718'] } } as const;
const dry = {
  ...azure,
  gif: 'drying',
  style: { height: 635, aspectRatio: 1.02 },
  posStyle: { top: '15%' },
  sheet: { dark: ['#20404C', '#222222'], light: ['#2C5373', '#1A4468'] },
} as const;
const wind = { ...green, gif: 'wind', sheet: { dark: ['#113632', '#222222'], light: ['#255651', '#16504A'] } } as const;
const auto = { ...green, gif: 'auto-ring', style: { height: 646, aspectRatio: 1 }, posStyle: { top: '15%' } } as const;

const entries = <Key extends string>(look: Background, ...keys: Key[]) =>
  Object.fromEntries(keys.map((key) => [key, { ...look, key }])) as Record<Key, Background & { key: Key }>;

/** A page's backgrounds, by the mode of its device or by its kind. */
export const GifConfig = {
  ...entries(cold, 'cold', 'coldFastHotWater', 'coldNormalHotWater', 'coldHotWater', 'coldSleep', 'coldRoom'),
  ...entries(cold, 'floorCold', 'coldFloorCold', 'ceilingCold', 'ceilingFloorCold'),
  ...entries(hot, 'hot', 'heating', 'integratedheating', 'hotSleep', 'warmRoom'),
  ...entries(hot, 'floorheart', 'floorhearthot', 'ceilingHot', 'ceilingFloorHot'),
  ...entries(hot, 'hotWater', 'hotHotWater', 'fastHotWater', 'normalHotWater', 'hotFastHotWater', 'hotNormalHotWater'),
  ...entries(dry, 'arefaction', 'arefactionhot'),
  ...entries(wind, 'wind', 'close', 'supplyWind'),
  ...entries(auto, 'auto', 'pumpCycle', 'protect', 'constantTemp', 'freshair_sj'),
  ...entries({ ...auto, posStyle: { top: '20%' } }, 'freshair_new'),
  ...entries({ ...wind, gif: 'fresh-air', style: { height: 501, aspectRatio: 1.23 }, posStyle: { top: '32%' } }, 'freshair'),
  ...entries({ gif: 'fan', color: tone('#6257D2', '#4A55B8'), deep: '#3B32A8', sheet: { dark: ['#342F47', '#222222'] } }, 'kavra_fan'),
  ...entries({ gif: 'mist', color: tone('#0A6E7E', '#0C6084'), deep: '#0E6377' }, 'humidifier'),
  ...entries({ ...orange, gif: 'heater' }, 'heater'),
  ...entries(blue, 'kavra_aircon'),
  ...entries(sky, 'kavra_washdisher', 'kavra_fsr1', 'kavra_fridge', 'kavra_dryer', 'kavra_washdai', 'siemens_fridge', 'siemens_wash'),
};

const byName = new Map<string, Background>(Object.entries(GifConfig));

/** For a name that came with data, such as a device's mode. */
export const backgroundOf = (name: string) => byName.get(name);
