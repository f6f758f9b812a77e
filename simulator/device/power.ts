import type { FunValues } from '#/service/records';
import { isOn, membersOf, numberOf, type Behaviour, type State, type Step } from './behaviour';

const WATTS = 86;
const VOLTS = 230;

const rounded = (value: number, decimals: number) => String(Number(value.toFixed(decimals)));

/** The readings of a device that draws so much. A breaker's three phases share the load unevenly. */
export function readingsAt(watts: number, volts = VOLTS) {
  const values: FunValues = { power: rounded(watts, 1), voltage: rounded(volts, 1), electric: rounded(watts / volts, 3) };
  for (const [phase, share] of [
    ['a', 0.5],
    ['b', 0.3],
    ['c', 0.2],
  ] as const) {
    values[`${phase}p_power`] = rounded(watts * share, 1);
    values[`${phase}p_voltage`] = rounded(volts, 1);
    values[`${phase}p_current`] = rounded((watts * share) / volts, 3);
  }
  return values;
}

/** The load and the mains wander a little, and the meter counts on. */
export function driftedReadings({ values }: State, time: number, ms: number) {
  const watts = WATTS * (1 + 0.08 * Math.sin(time / 7000));
  const energy = rounded(numberOf(values.energy) + (watts * ms) / 3.6e9, 5);
  return { ...readingsAt(watts, VOLTS + 2 * Math.sin(time / 23_000)), energy };
}

/** Plugs and breakers: nothing flows while they are off. */
export const power: Behaviour = (_device, write): Step => ({
  values: write?.funNo === 'switch' || write?.funNo === 'plug_status' ? readingsAt(isOn(write.funVal) ? WATTS : 0) : {},
});

/** `channelswitch` takes some channels, or "0" for all, and reports the whole. */
export const sequencer: Behaviour = (device, write): Step => {
  if (write?.funNo !== 'channelswitch') return { values: {} };
  const { 0: all, ...some } = membersOf(write.funVal);
  const channels = Object.entries(membersOf(device.values.channelswitch)).map(([channel, on]) => [channel, all ?? on]);
  return { values: { channelswitch: JSON.stringify({ ...Object.fromEntries(channels), ...some }) } };
};
