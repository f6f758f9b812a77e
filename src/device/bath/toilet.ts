import type { GlyphName } from '#/img/glyph';
import type { PictureName } from '#/img/picture';
import type { TextKey } from '#/locales/text';
import type { FunKey } from '#/service/funKey';

/** What the dial can set, as the function's key and the name of its tab. */
export type DialTab = readonly [funNo: FunKey, title: TextKey];

const washing = (who: 'hip' | 'women' | 'children' | 'relax'): DialTab[] => [
  [`${who}_temperature`, 'water_temp'],
  [`${who}_pressure`, 'water_pressure'],
  [`${who}_location`, 'position1'],
  [`${who}_mode`, 'massage'],
];

/** The warm air must not be disturbed: while it runs, the toilet takes no other order. */
export const WARM_AIR = 3;

/** `value` is that of the function `wash_mode`, in which 0 means that no mode runs. The signs are for dark ground and for light. */
type WashMode = { value: number; title: TextKey; signs: readonly [PictureName, PictureName]; tabs: readonly DialTab[] };

const sign = <Name extends 'kl_hip' | 'kl_women' | 'kl_heatsetting' | 'kl_chidlren' | 'kl_relax'>(name: Name) =>
  [`panel/bathroom/${name}`, `panel/bathroom/${name}_black`] as const;

const usualModes: WashMode[] = [
  { value: 2, title: 'buttock_wash', signs: sign('kl_hip'), tabs: washing('hip') },
  { value: 1, title: 'for_females', signs: sign('kl_women'), tabs: washing('women') },
  { value: WARM_AIR, title: 'warm_wind', signs: sign('kl_heatsetting'), tabs: [['heat_setting', 'wind_temperature']] },
];

const furtherModes: WashMode[] = [
  { value: 4, title: 'kid', signs: sign('kl_chidlren'), tabs: washing('children') },
  { value: 5, title: 'atomizing', signs: sign('kl_relax'), tabs: washing('relax') },
];

/** `confirmed` asks before it is switched on. */
type Kind = 'toggle' | 'confirmed' | 'level' | 'shown';

export type ToiletFunction = {
  funNo: FunKey;
  title: TextKey;
  icon: GlyphName;
  kind: Kind;
  /** Of its list of levels. */
  heading?: TextKey;
};

const seat: ToiletFunction = { funNo: 'flip_ring', title: 'open_seat', icon: 'kl_open_ring', kind: 'toggle' };
const lid: ToiletFunction = { funNo: 'flip_lid', title: 'open_lid', icon: 'kl_open', kind: 'toggle' };
const seatHeating: ToiletFunction = {
  funNo: 'ring_heating_temp',
  title: 'coil_temp',
  icon: 'kl_ring_heating',
  kind: 'level',
  heading: 'coil_temp',
};
const light: ToiletFunction = { funNo: 'light', title: 'light', icon: 'kl_light', kind: 'toggle' };
const hygiene: ToiletFunction[] = [
  { funNo: 'extend_nozzle', title: 'clean1', icon: 'kl_clean', kind: 'toggle' },
  { funNo: 'sterilization', title: 'intelligent_sterilization', icon: 'kl_sterilization', kind: 'confirmed' },
  { funNo: 'economize', title: 'eco', icon: 'kl_economize', kind: 'level', heading: 'mode_eco' },
  { funNo: 'air_purge', title: 'air_purification', icon: 'kl_airpurge', kind: 'toggle' },
];
const states: ToiletFunction[] = [
  { funNo: 'seated', title: 'seated', icon: 'kl_seated', kind: 'shown' },
  { funNo: 'long_seated', title: 'long_seating', icon: 'kl_longseated', kind: 'shown' },
  { funNo: 'filter_state', title: 'filter_status', icon: 'kl_filter', kind: 'shown' },
];

/** One toilet opens its seat and lid; the other has two more ways to wash. */
export const toilets = {
  KohlerMt: { modes: usualModes, functions: [seat, seatHeating, lid, light, ...hygiene, ...states] },
  KohlerMtg: { modes: [...usualModes, ...furtherModes], functions: [seatHeating, ...hygiene, light, ...states] },
};

/** The words beside a level, by value from 1. One that the list lacks has the first. */
export const levelWords: Partial<Record<string, readonly [TextKey, ...TextKey[]]>> = {
  economize: ['gear_low', 'sleep1', 'off1'],
  filter_state: ['normal', 'poor', 'damaged'],
};
