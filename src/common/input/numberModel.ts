/** The values that a range allows: `min + k * step`, and `max` itself, which may lie off that grid. */
export type NumberConfig = {
  min: number;
  max: number;
  step: number;
  /** Decimals shown and kept. */
  precision: number;
  /** The last slider position, which always stands for `max`. */
  sliderMax: number;
};

/** Devices report their numbers as text, or not at all. */
export type Numeric = number | string | null | undefined;

function read(value: Numeric, otherwise: number) {
  'worklet';
  const number = String(value ?? '').trim() === '' ? NaN : Number(value);
  return Number.isFinite(number) ? number : otherwise;
}

function decimals(number: number) {
  const [mantissa = '', exponent = '0'] = String(number).split('e');
  return Math.max(0, (mantissa.split('.')[1]?.length ?? 0) - Number(exponent));
}

export function getNumberConfig(least?: Numeric, most?: Numeric, by?: Numeric, scale?: Numeric): NumberConfig {
  const min = read(least, 0);
  const max = Math.max(min, read(most, 100));
  const step = read(by, 1) > 0 ? read(by, 1) : 1;
  const precision = Math.min(20, Math.max(Math.trunc(read(scale, 0)), ...[min, max, step].map(decimals)));
  const spans = (max - min) / step;
  // The division is not exact: 0.1 to 0.3 holds 1.9999999999999998 steps of 0.1.
  const tolerance = 16 * Number.EPSILON * Math.max(1, spans);
  const whole = Math.floor(spans + tolerance);
  return { min, max, step, precision, sliderMax: Math.abs(spans - whole) <= tolerance ? whole : whole + 1 };
}

/** The allowed value next to `value`; `min` for what is no number. */
export function normalizeValue(value: Numeric, { min, max, step, precision }: NumberConfig) {
  'worklet';
  const number = Math.max(min, read(value, min));
  const snapped = number >= max ? max : Math.min(max, min + Math.round((number - min) / step) * step);
  // Adding zero turns the -0 of a tiny negative rest into 0.
  return Number(snapped.toFixed(precision)) + 0;
}

export const getSliderValue = (value: number, { min, max, step, sliderMax }: NumberConfig) =>
  value === max ? sliderMax : Math.round((value - min) / step);

/** Not yet rounded: pass it through `normalizeValue`. */
export const getValueFromSlider = (position: number, { min, max, step, sliderMax }: NumberConfig) =>
  position === sliderMax ? max : min + position * step;

/** The ends of a range and its quarters. A short range has fewer than five. */
export const quickValues = (config: NumberConfig) => [
  ...new Set([0, 0.25, 0.5, 0.75, 1].map((share) => normalizeValue(config.min + share * (config.max - config.min), config))),
];
