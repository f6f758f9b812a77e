// What the panels of air conditioners and floor heating show.
import { checkParseFloat, checkParseInt, within } from '#/core/format/check';
import type { TextKey } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import type { DeviceRecord } from '#/service/records';
import { temperatureRange } from './climate';
import { modeConfig, windSpeedConfig } from './climateModes';
import { namedOptions } from './climateOptions';

type Device = Partial<DeviceRecord>;

/** A missing value reads as 0; one that the table lacks is the automatic mode. */
export const modeOf = (value: string | undefined) =>
  Object.values(modeConfig).find(({ val }) => val === checkParseInt(value)) ?? modeConfig.auto;

export const windSpeedOf = (value: string | undefined) =>
  Object.values(windSpeedConfig).find(({ val }) => val === checkParseInt(value)) ?? windSpeedConfig.low;

const SWEEP_ORDER = ['0', '16', '1', '2', '3', '4', '5'];

/** Values outside the usual order come first. */
export const sweepOptions = (device: Device) =>
  namedOptions(device, 'sweep').sort((one, other) => SWEEP_ORDER.indexOf(one.value) - SWEEP_ORDER.indexOf(other.value));

const ON_THE_PANEL: readonly string[] = [
  'switch',
  'mode',
  'settemp',
  'curtemp',
  'hum',
  'windspeed',
  'ai_auto_mode',
  'sweep',
  'aux_heat',
  'mute_mode',
] satisfies FunKey[];

/** The functions that an air conditioner's panel has no place of its own for. */
export const furtherFuns = (device: Device) => device.funList?.filter(({ funNo }) => !ON_THE_PANEL.includes(funNo)) ?? [];

/** Functions whose key is also the key of their title. */
export const titledFuns: readonly TextKey[] = [
  'exhausttemp',
  'lowpress',
  'highpress',
  'pumpflowfeedback',
  'waterpress',
  'elecexpanvalue',
  'currunitoverheating',
  'compressorfreq',
  'pumppercentout',
  'fanvoltage',
];

/** Where the dial stands: the set temperature within its limits. */
export function dialTemperature(device: Device, value: string | undefined) {
  const range = temperatureRange(device);
  return within(checkParseFloat(value, range.min), range);
}

/** The whole part and the decimals of a temperature. A whole number has ".0"; `decimals` cuts the others off. */
export function temperatureParts(degrees: number, decimals = 2): [whole: string, fraction: string] {
  const [whole = '', digits] = String(degrees).split('.');
  const kept = digits?.slice(0, decimals) ?? '0';
  return [whole, kept && `.${kept}`];
}
