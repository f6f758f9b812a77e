// What skies share.
import { path } from './kit.mjs';

/** The size of a picture that stands behind a whole page. */
export const PAGE_WIDTH = 750;
export const PAGE_HEIGHT = 1624;

/** The same chance numbers between 0 and 1 each time, so that a drawing stays as it is. */
export function randomNumbers(seed) {
  let last = seed;
  return () => {
    last = (last * 16807) % 2147483647;
    return last / 2147483647;
  };
}

/** A crescent: two arcs, so that no second disc has to cover the first. */
export function moon(x, y, radius, fill, more) {
  const horn1 = `${(x - radius * 0.4226).toFixed(1)} ${(y - radius * 0.9063).toFixed(1)}`;
  const horn2 = `${(x + radius * 0.9063).toFixed(1)} ${(y + radius * 0.4226).toFixed(1)}`;
  const inner = (radius * 0.95).toFixed(1);
  return path(`M${horn1}A${radius} ${radius} 0 1 0 ${horn2}A${inner} ${inner} 0 0 1 ${horn1}Z`, fill, more);
}

/** A star with four points. `waist` says how thick it is between them. */
export function star(x, y, radius, fill, waist, more) {
  const inner = radius * waist;
  const right = `Q${x + inner} ${y - inner} ${x + radius} ${y}Q${x + inner} ${y + inner} ${x} ${y + radius}`;
  const left = `Q${x - inner} ${y + inner} ${x - radius} ${y}Q${x - inner} ${y - inner} ${x} ${y - radius}`;
  return path(`M${x} ${y - radius}${right}${left}Z`, fill, more);
}
