// The rules of the Kavra air conditioner: which mode allows what, and the tip that a refused action shows.
import { checkTrueOrFalse } from '#/core/format/check';
import type { Write } from '#/core/home/control';
import type { FunValMap } from '#/core/home/values';
import type { GlyphName } from '#/img/glyph';
import type { TextKey } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import type { DeviceRecord } from '#/service/records';
import { nextValue, rangeOf } from './climate';
import { modeConfig } from './climateModes';
import type { Translate } from './climateOptions';
import { checkHasFun, getFunValType } from './funs';

type Device = Partial<DeviceRecord>;

/** An option that is switched on and off. Without a text it is called "ECO" in every language. */
export type Feature = { funNo: FunKey; icon: GlyphName; text?: TextKey };

const airFlows: Feature[] = [
  { funNo: 'udsweep', icon: 'aircon_mode_verwind', text: 'up_and_down_swing' },
  { funNo: 'lrsweep', icon: 'aircon_mode_horwind', text: 'left_and_right_swing' },
  { funNo: 'indirect_wind', icon: 'aircon_mode_prevdirect', text: 'prevent_direct_blowing' },
];

const energySavers: Feature[] = [
  { funNo: 'eco', icon: 'aircon_mode_eco' },
  { funNo: 'comfort_power_save', icon: 'aircon_mode_comfort', text: 'comfortable_and_energy_saving' },
];

const extras: Feature[] = [
  { funNo: 'self_purifier', icon: 'aircon_mode_clean', text: 'self_cleaning' },
  { funNo: 'dry', icon: 'aircon_mode_dry', text: 'dry' },
  { funNo: 'sound_switch', icon: 'aircon_mode_vol', text: 'sound' },
  { funNo: 'screen_display', icon: 'aircon_mode_led', text: 'screen_display' },
  { funNo: 'ea_heat', icon: 'aircon_mode_electricheating', text: 'electric_auxiliary_heating' },
];

export const featureName = ({ text }: Feature, t: Translate) => (text ? t(text) : 'ECO');

/** The options that a device has. A sweep is either a switch (`airFlows`) or a list of positions (`sweepLists`). */
export function featuresOf(device: Device) {
  const had = (features: Feature[]) => features.filter(({ funNo }) => checkHasFun(device, funNo));
  const typeOf = ({ funNo }: Feature) => (funNo === 'indirect_wind' ? '1' : String(getFunValType(device, funNo)));
  return {
    airFlows: had(airFlows).filter((feature) => typeOf(feature) === '1'),
    sweepLists: had(airFlows).filter((feature) => typeOf(feature) === '2'),
    energySavers: had(energySavers),
    extras: had(extras),
  };
}

export function kavraState(values: FunValMap) {
  const mode = Object.values(modeConfig).find(({ val }) => String(val) === values.mode)?.name ?? 'auto';
  return {
    on: checkTrueOrFalse(values.switch),
    mode,
    setsTemperature: mode !== 'wind',
    setsWindSpeed: mode !== 'arefaction' && mode !== 'auto',
    savesEnergy: mode === 'cold',
  };
}

export const kavraTemperatureRange = (device: Device) => rangeOf(device, 'settemp', { min: 16, max: 30, step: 0.5 });

/** What an action sends, or the tip with which it is refused. */
export type Outcome = { writes: Write[]; tip?: never } | { tip: string; writes?: never };

export function changeTemperature(device: Device, values: FunValMap, direction: 1 | -1, t: Translate): Outcome {
  const { on, setsTemperature } = kavraState(values);
  if (!on) return { tip: t('kv_aircon_off_tip') };
  if (!setsTemperature) return { tip: t('wind_mode_not_adjustable') };
  const value = nextValue(device, 'settemp', values.settemp, direction, 'plain', kavraTemperatureRange(device));
  return { writes: value === undefined ? [] : [{ funNo: 'settemp', value, hold: true }] };
}

/** Switches an air-flow or extra option over. Only the display can be switched while the unit is off. */
export function toggleFeature(values: FunValMap, { funNo }: Feature, t: Translate): Outcome {
  const { on, mode } = kavraState(values);
  if (!on && funNo !== 'screen_display') return { tip: t('kv_aircon_off_tip') };
  if (funNo === 'dry' && mode !== 'cold' && mode !== 'arefaction') return { tip: t('kv_try_tip') };
  if (funNo === 'ea_heat' && mode !== 'hot') return { tip: t('kv_heat_tip') };
  const next = !checkTrueOrFalse(values[funNo]);
  return { writes: [{ funNo, value: funNo === 'indirect_wind' ? Number(next) : next }] };
}

/** Switches one energy option over, and the other off. */
export function toggleEnergySaver(values: FunValMap, feature: Feature, t: Translate): Outcome {
  if (!kavraState(values).savesEnergy) return { tip: featureName(feature, t) + t('kv_cold_tip') };
  const others = energySavers.filter(({ funNo }) => funNo !== feature.funNo).map(({ funNo }) => ({ funNo, value: false }));
  return { writes: [{ funNo: feature.funNo, value: !checkTrueOrFalse(values[feature.funNo]) }, ...others] };
}

/** Switching the automatic wind speed off sets the speed to 20. */
export const autoWindWrites = (auto: boolean): Write[] =>
  auto
    ? [{ funNo: 'ws_mode', value: 'auto' }]
    : [
        { funNo: 'ws_mode', value: 'manual' },
        { funNo: 'windspeed', value: 20, hold: true },
      ];
