// What bathroom fittings do by themselves.
import { isOn, numberOf, towards, written, type Behaviour } from './behaviour';

const MINUTE = 60_000;
/** The time that the bathtub takes for one per cent of its water. */
export const FILLING_MS = 1000;
const WARMING_MS = 2000;
const LITRES_A_MINUTE = 9;
const COLD_WATER = 16;
const REPORT_MS = 2000;

/** The exact figure behind a rounded reading, unless the operator has set another reading meanwhile. */
const exactly = (inner: number | undefined, reported: string | undefined, round = Math.round) =>
  inner !== undefined && round(inner) === numberOf(reported) ? inner : numberOf(reported);

/** A heater's air purification counts its minutes down. */
export const purification: Behaviour = ({ inner, values }, write, ms) => {
  const before = exactly(inner.minutes, values.airPurgeTime, Math.ceil);
  const minutes = write?.funNo === 'airPurgeTime' ? numberOf(write.funVal) : Math.max(0, before - ms / MINUTE);
  const step = { values: { airPurgeTime: String(Math.ceil(minutes)) }, inner: { minutes } };
  return minutes > 0 ? { ...step, again: (minutes % 1 || 1) * MINUTE } : step;
};

/** A bathtub fills to the wanted level, closes its tap and says so. Filling and draining end each other. */
export const bathtub: Behaviour = (device, write, ms) => {
  const { waterlevel, setwaterlevel, waterin, waterout } = device.values;
  const from = exactly(device.inner.level, waterlevel);
  const goalWithoutInflow = isOn(waterout) ? 0 : from;
  const goal = isOn(waterin) ? Math.max(from, numberOf(setwaterlevel)) : goalWithoutInflow;
  const level = towards(from, goal, ms / FILLING_MS);

  const values = written(device, write);
  const opened = write && isOn(write.funVal) ? write.funNo : undefined;
  const filling = isOn(values.waterin) && opened !== 'waterout';
  const draining = isOn(values.waterout) && opened !== 'waterin';
  const full = filling && level >= numberOf(values.setwaterlevel);
  const empty = draining && level <= 0;
  const moves = (filling && !full) || (draining && !empty);
  return {
    values: {
      waterlevel: String(Math.round(level)),
      waterin: String(filling && !full),
      waterout: String(draining && !empty),
      waternotify: String(full || (isOn(values.waternotify) && !moves)),
    },
    inner: { level },
    again: moves ? REPORT_MS : undefined,
  };
};

/** The water of a shower warms up while it runs. Draining the cold water ends once it is warm. */
export const shower: Behaviour = (device, write, ms) => {
  const ran = numberOf(device.values.watermode) > 0;
  const goal = ran ? numberOf(device.values.setwatertemp) : COLD_WATER;
  const warmth = towards(exactly(device.inner.warmth, device.values.watertemp), goal, ms / WARMING_MS);
  const litres = exactly(device.inner.litres, device.values.waterconsume) + (ran ? (ms / MINUTE) * LITRES_A_MINUTE : 0);

  const values = written(device, write);
  const warm = warmth >= numberOf(values.setwatertemp);
  const mode = values.watermode === '2' && warm ? '0' : (values.watermode ?? '0');
  return {
    values: { watertemp: String(Math.round(warmth)), waterconsume: String(Math.round(litres)), watermode: mode },
    inner: { warmth, litres },
    again: mode !== '0' || warmth > COLD_WATER ? REPORT_MS : undefined,
    endless: mode === '1' || undefined,
  };
};
