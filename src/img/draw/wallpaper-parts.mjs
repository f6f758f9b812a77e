// The land of the wallpapers, and what stands on it.
import { rect, ellipse, path, line } from './kit.mjs';
import { LAMPLIGHT, BRIGHT_LAMPLIGHT, softGlow } from './room-parts.mjs';
import { PAGE_WIDTH, PAGE_HEIGHT, randomNumbers } from './sky-parts.mjs';

/** Hills from edge to edge: a soft curve through points that stand at equal distances, `heights` above `y`. */
export function hills(y, heights, fill) {
  const points = heights.map((height, i) => [Math.round((PAGE_WIDTH * i) / (heights.length - 1)), y - height]);
  let curve = `M0 ${points[0][1]}`;
  for (let i = 0; i < points.length - 1; i++) {
    const from = points[i];
    const to = points[i + 1];
    const before = points[i - 1] ?? from;
    const after = points[i + 2] ?? to;
    const leaving = `${Math.round(from[0] + (to[0] - before[0]) / 6)} ${Math.round(from[1] + (to[1] - before[1]) / 6)}`;
    const arriving = `${Math.round(to[0] - (after[0] - from[0]) / 6)} ${Math.round(to[1] - (after[1] - from[1]) / 6)}`;
    curve += `C${leaving} ${arriving} ${to[0]} ${to[1]}`;
  }
  return path(`${curve}V${PAGE_HEIGHT}H0Z`, fill);
}

/** Stars of three sizes above `lowest`, fewer of the large ones. */
export function stars(count, lowest, seed, opacity = 0.85) {
  const random = randomNumbers(seed);
  return [2.2, 3.4, 5].map((width, size) => {
    let points = '';
    for (let i = 0; i < count / (size * 2 + 1); i++)
      points += `M${Math.round(random() * PAGE_WIDTH)} ${Math.round(random() ** 1.3 * lowest)}h.1`;
    return line(points, '#FFFFFF', width, { opacity: opacity * (0.55 + size * 0.2) });
  });
}

/** Pine trees, each `[x, y, height]` and made of three triangles. */
export function pines(trees, fill) {
  let triangles = '';
  for (const [x, y, height] of trees)
    for (let i = 0; i < 3; i++) {
      const foot = Math.round(y - height * i * 0.27);
      const half = Math.round(height * (0.24 - i * 0.055));
      triangles += `M${x} ${Math.round(foot - height * 0.46)}L${x + half} ${foot}H${x - half}Z`;
    }
  return path(triangles, fill);
}

/** A tree with a round crown. */
export function tree(art, x, y, scale, [lit, dark]) {
  const trunk = `M${x} ${y}V${Math.round(y - 80 * scale)}`;
  const branch = `M${x} ${Math.round(y - 46 * scale)}L${Math.round(x + 20 * scale)} ${Math.round(y - 76 * scale)}`;
  const crown = art.linearAt(x - 50 * scale, y - 180 * scale, x + 50 * scale, y - 60 * scale, [lit, dark]);
  return [line(trunk + branch, '#4A3038', 8 * scale), ellipse(x, y - 122 * scale, 50 * scale, 66 * scale, crown)];
}

/** The house with the lit window. */
export function house(art, x, y, scale, wallColor = '#3B3050', roofColor = '#241D3A') {
  const eaves = Math.round(y - 26 * scale);
  const roof = `M${Math.round(x - 36 * scale)} ${eaves}L${x} ${Math.round(y - 58 * scale)}L${Math.round(x + 36 * scale)} ${eaves}Z`;
  return [
    softGlow(art, x, y - 12 * scale, 130 * scale, 0.55),
    // its light on the ground
    ellipse(
      x,
      y + 4 * scale,
      74 * scale,
      11 * scale,
      art.radial([
        ['#FFE2AE', 0.7],
        [LAMPLIGHT, 0],
      ]),
    ),
    // the chimney
    rect(x + 14 * scale, y - 58 * scale, 9 * scale, 22 * scale, 0, roofColor),
    rect(x - 27 * scale, y - 28 * scale, 54 * scale, 29 * scale, 1, wallColor),
    path(roof, roofColor),
    // window and door
    rect(x - 17 * scale, y - 20 * scale, 14 * scale, 13 * scale, 1.5, BRIGHT_LAMPLIGHT),
    rect(x + 5 * scale, y - 20 * scale, 11 * scale, 21 * scale, 1.5, '#FFD690'),
  ];
}
