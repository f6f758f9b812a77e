import { isOn, written, type Behaviour } from './behaviour';

export const PULSE_MS = 300;

/** Adds to a behaviour: a function that is only pressed answers "true", and falls back to "false" a moment later. */
export const withPulses =
  (behaviour: Behaviour): Behaviour =>
  (device, write, ms) => {
    const step = behaviour(device, write, ms);
    const values = written(device, write);
    const pressed = device.funs.filter(({ funNo, canRead, valType }) => !canRead && valType === '1' && isOn(values[funNo]));
    if (pressed.length === 0) return step;
    if (write) return { ...step, again: Math.min(step.again ?? PULSE_MS, PULSE_MS) };
    return { ...step, values: { ...Object.fromEntries(pressed.map(({ funNo }) => [funNo, 'false'])), ...step.values } };
  };
