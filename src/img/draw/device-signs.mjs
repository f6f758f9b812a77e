// What a device measures or does, as signs on its window. They are drawn around 0, 0 and are about 80 high; `placed` sets them in.
import { circle, group, line, path } from './kit.mjs';
import { DIM } from './device-parts.mjs';

export const placed = (x, y, scale, ...shapes) => group(`transform="translate(${x} ${y}) scale(${scale})"`, shapes);

export const drop = (fill) => path('M0 -42C18 -14 30 0 30 16A30 30 0 0 1 -30 16C-30 0 -18 -14 0 -42Z', fill);

export const flame = (fill, core) => [
  path('M2 -42C8 -20 30 -8 30 14A30 30 0 0 1 -30 15C-30 -2 -20 -8 -17 -20C-10 -15 -8 -8 -7 -4C0 -14 2 -28 2 -42Z', fill),
  core ? path('M2 2C5 11 14 16 14 26A14 14 0 0 1 -14 26C-14 14 -2 12 2 2Z', core) : '',
];

export const snowflake = (stroke, width = 8) =>
  line(
    'M0.0 -38.0L0.0 38.0M-11.0 -34.0L0.0 -23.0L11.0 -34.0M-11.0 34.0L0.0 23.0L11.0 34.0' +
      'M32.9 -19.0L-32.9 19.0M23.9 -26.5L19.9 -11.5L34.9 -7.5M-34.9 7.5L-19.9 11.5L-23.9 26.5' +
      'M32.9 19.0L-32.9 -19.0M34.9 7.5L19.9 11.5L23.9 26.5M-23.9 -26.5L-19.9 -11.5L-34.9 -7.5',
    stroke,
    width,
  );

export const sun = (color) => [
  circle(0, 0, 17, color),
  // the rays
  line(
    'M28.0 0.0L37.0 0.0M19.8 19.8L26.2 26.2M0.0 28.0L0.0 37.0M-19.8 19.8L-26.2 26.2' +
      'M-28.0 0.0L-37.0 0.0M-19.8 -19.8L-26.2 -26.2M-0.0 -28.0L-0.0 -37.0M19.8 -19.8L26.2 -26.2',
    color,
    8,
  ),
];

export const thermometer = (color, on) => [
  // the glass
  line('M0 -30V20', on ? '#FFFFFF' : DIM, 24),
  circle(0, 24, 20, on ? '#FFFFFF' : DIM),
  // what rises in it
  line('M0 -8V24', color, 9),
  circle(0, 24, 12, color),
];
