/* oxlint-disable velquarin/no-color-literal -- The table of page backgrounds, each with its dark and light colours. */
import type { FilmName } from '#/img/motion';
import type { Scheme } from '#/theme/theme';

/** Top and foot of a gradient. */
type Pair = readonly [string, string];

/** What a panel hands to `changeBg`: `{ ...GifConfig.cold, gif: on ? GifConfig.cold.gif : undefined }`. */
export type Background = {
  key?: string;
  gif?: FilmName;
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

/** In the light theme, this is the only page colour on which white words can be read as it is. */
export const COLD_DEEP = '#0B3DA6';

const cold = {
  gif: 'cold-air',
  color: { dark: ['#287BFF', '#87B2FD00'], light: ['#287BFF', '#87B2FDE6'] },
  deep: COLD_DEEP,
  sheet: { dark: ['#21304C', '#222222'], light: ['#4870B6', '#213B65'] },
} as const;

const hot = {
  gif: 'warm-air',
  color: { dark: ['#FE8B3A', '#FAB38700'], light: ['#FE8B3A', '#FAB387E6'] },
  deep: '#C2410C',
  sheet: { dark: ['#402A14', '#222222'], light: ['#B07C48', '#694421'] },
} as const;

const dry = {
  gif: 'drying',
  color: { dark: ['#26C2FF', '#8ADAFD00'], light: ['#0090EF', '#00CAFFE6'] },
  deep: '#075985',
  style: { height: 635, aspectRatio: 1.02 },
  posStyle: { top: '15%' },
  sheet: { dark: ['#20404C', '#222222'], light: ['#5481AF', '#1A4468'] },
} as const;

const green = { color: { dark: ['#00CBB8', '#60E0D000'], light: ['#00CBB8', '#60E0D0E6'] }, deep: '#0B6B62' } as const;
const freshByDay = ['#00B1A2', '#22C7B9'] as const;
const wind = { ...green, gif: 'wind', sheet: { dark: ['#113632', '#222222'], light: ['#41978E', '#1A5F56'] } } as const;
const auto = { ...green, gif: 'auto-ring', style: { height: 646, aspectRatio: 1 }, posStyle: { top: '15%' } } as const;
const appliance = { color: { dark: ['#5FCFF4', '#5FCFF400'], light: ['#5FCFF4', '#42ADEB'] }, deep: dry.deep } as const;

const entries = <Key extends string>(look: Background, ...keys: Key[]) =>
  Object.fromEntries(keys.map((key) => [key, { ...look, key }])) as Record<Key, Background & { key: Key }>;

/** A page's backgrounds, by the mode of its device or by its kind. */
export const GifConfig = {
  ...entries(cold, 'cold', 'coldFastHotWater', 'coldNormalHotWater', 'coldHotWater', 'coldSleep', 'coldRoom'),
  ...entries(cold, 'floorCold', 'coldFloorCold', 'ceilingCold', 'ceilingFloorCold'),
  ...entries(hot, 'hot', 'heating', 'integratedheating', 'hotSleep', 'warmRoom'),
  ...entries(hot, 'floorheart', 'floorhearthot', 'ceilingHot', 'ceilingFloorHot'),
  ...entries(hot, 'hotWater', 'hotHotWater', 'fastHotWater', 'normalHotWater', 'hotFastHotWater', 'hotNormalHotWater'),
  ...entries(dry, 'arefaction'),
  ...entries({ ...dry, color: { ...dry.color, light: ['#26C2FF', '#8ADAFDE6'] } }, 'arefactionhot'),
  ...entries(wind, 'wind', 'close', 'supplyWind'),
  ...entries(auto, 'auto', 'pumpCycle', 'protect', 'constantTemp', 'freshair_sj'),
  ...entries({ ...auto, color: { ...green.color, light: freshByDay }, posStyle: { top: '20%' } }, 'freshair_new'),
  ...entries(
    {
      ...wind,
      gif: 'fresh-air',
      color: { dark: ['#00B1A2', '#60E0D000'], light: freshByDay },
      style: { height: 501, aspectRatio: 1.23 },
      posStyle: { top: '32%' },
    },
    'freshair',
  ),
  ...entries(
    {
      gif: 'fan',
      color: { dark: ['#9491FF', '#A5B9FF00'], light: ['#998CF5', '#8CB9F9'] },
      deep: '#3B32A8',
      sheet: { dark: ['#342F47', '#222222'] },
    },
    'kavra_fan',
  ),
  ...entries({ gif: 'mist', color: { dark: ['#3CCACD', '#78BAF800'], light: ['#3CBFCD', '#78C8F8'] }, deep: '#0E6377' }, 'humidifier'),
  ...entries({ gif: 'heater', color: { ...hot.color, light: ['#FE8B3A', '#FAB387'] }, deep: hot.deep }, 'heater'),
  ...entries({ color: cold.color, deep: cold.deep }, 'kavra_aircon'),
  ...entries(appliance, 'kavra_washdisher', 'kavra_fsr1', 'kavra_fridge', 'kavra_dryer', 'kavra_washdai', 'siemens_fridge', 'siemens_wash'),
};

const byName = new Map<string, Background>(Object.entries(GifConfig));

/** For a name that came with data, such as a device's mode. */
export const backgroundOf = (name: string) => byName.get(name);
