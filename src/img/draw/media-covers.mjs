// Covers for music and films that have no picture.
import { rect, circle, path, group, polygon } from './kit.mjs';
import { glow } from './device-parts.mjs';
import { sign } from './sign.mjs';

const WHITE = '#FFFFFF';

/** Music: one light and one shape on a coloured ground. */
const cover = (colors, draw) => [240, 240, (art) => [rect(0, 0, 240, 240, 0, art.linear(colors, 'd')), draw(art)]];

const record = (art, x, y, radius, labelColor) => [
  circle(x, y, radius, art.radialAt(x - radius * 0.3, y - radius * 0.3, radius * 1.5, ['#3A3F55', '#14161F'])),
  // its grooves
  [0.86, 0.72, 0.58].map((share) =>
    circle(x, y, radius * share, 'none', { stroke: WHITE, 'stroke-width': Math.max(1, radius * 0.012), opacity: 0.12 }),
  ),
  circle(x, y, radius * 0.4, labelColor),
  circle(x, y, radius * 0.07, '#14161F'),
];

const wave = (y, color) => path(`M0 ${y}Q60 ${y - 32} 120 ${y}T240 ${y}V240H0Z`, color);

const music = {
  'cover-record': cover(['#8C9AC8', '#4E5A88', '#2C3354'], (art) => [
    glow(art, 120, 120, 118, '#C9D6FF', 0.5),
    record(art, 120, 120, 86, art.linear(['#FFE3AE', '#FFB65C'], 'd')),
    circle(120, 120, 14, '#FFCF88'),
    sign('note', 92, 92, 56, '#5A3A2A'),
  ]),
  // only the light of the record: it stands behind a whole page, and phones don't blur drawings
  'cover-record-light': cover(['#5D6894', '#3A4369', '#2C3354'], (art) => glow(art, 120, 132, 74, '#F0A650', 0.8)),
  'cover-note': cover(['#6FC4B4', '#35786E', '#1C4644'], (art) => [
    glow(art, 120, 112, 118, '#D9FFF4', 0.5),
    sign('note', 44, 42, 152, WHITE),
  ]),
  // a sun behind stripes
  'cover-1': cover(['#F2B48C', '#C96F72', '#5A3360'], (art) => [
    glow(art, 120, 150, 120, '#FFE3AE', 0.8),
    circle(120, 150, 52, '#FFF3DC'),
    [0, 1, 2, 3].map((i) => rect(0, 150 + i * 24, 240, 12 + i * 3, 0, '#8A4468', { opacity: 0.75 })),
  ]),
  // a moon above waves
  'cover-2': cover(['#8FC0F0', '#4A6FC0', '#242F68'], (art) => [
    glow(art, 160, 82, 110, '#E4F0FF', 0.6),
    circle(160, 82, 34, '#FFF6E4'),
    wave(150, '#5C86D6'),
    wave(178, '#3F5FB0'),
    wave(206, '#2A3F86'),
  ]),
  // rings around a light
  'cover-3': cover(['#B9A0F0', '#6E55BC', '#2C2358'], (art) => [
    glow(art, 120, 210, 120, '#E9DDFF', 0.6),
    circle(120, 224, 118, '#8A6FD6'),
    circle(120, 224, 92, '#A78CEC'),
    circle(120, 224, 66, '#CDB8FF'),
    circle(120, 224, 40, '#FFF1D6'),
  ]),
  // sound as bars, the third one lit
  'cover-4': cover(['#7FD0BE', '#2F8273', '#163E44'], (art) => [
    glow(art, 120, 96, 118, '#D9FFF4', 0.5),
    [52, 92, 132, 76, 110, 60].map((height, i) => {
      const lit = i === 2;
      return rect(32 + i * 31, 196 - height, 20, height, 10, lit ? '#FFE7BC' : WHITE, { opacity: lit ? 1 : 0.3 + i * 0.06 });
    }),
  ]),
  // three discs that overlap
  'cover-5': cover(['#F0C070', '#C07A4A', '#4E2F3A'], (art) => [
    glow(art, 120, 110, 118, '#FFF3D6', 0.55),
    circle(92, 104, 56, '#FFE3AE', { opacity: 0.75 }),
    circle(150, 104, 56, '#E8735A', { opacity: 0.6 }),
    circle(121, 152, 56, '#8A4468', { opacity: 0.6 }),
  ]),
};

/** A strip of film, one frame lit, with the sign that plays it. */
const filmPoster = (width, height) => [
  width,
  height,
  (art) => {
    const scale = width / 80;
    const margin = 9 * scale;
    const frameWidth = width - 2 * margin - 4 * scale;
    const hole = (x, i) =>
      rect(x, ((i + 0.5) * height) / 6 - margin * 0.28, margin * 0.5, margin * 0.56, margin * 0.14, WHITE, { opacity: 0.28 });
    const playSign = [
      [width / 2 - 7 * scale, height * 0.48 - 9 * scale],
      [width / 2 + 9 * scale, height * 0.48],
      [width / 2 - 7 * scale, height * 0.48 + 9 * scale],
    ];
    return [
      rect(0, 0, width, height, 0, art.linear(['#4A5378', '#242A44', '#171A2B'], 'd')),
      glow(art, width / 2, height * 0.46, width * 0.5, '#C79BFF', 0.4),
      [margin * 0.28, width - margin * 0.78].map((x) => [0, 1, 2, 3, 4, 5].map((i) => hole(x, i))),
      group(
        art.clip(`<rect x="${margin + 2 * scale}" y="${height * 0.2}" width="${frameWidth}" height="${height * 0.56}" rx="${5 * scale}"/>`),
        rect(0, 0, width, height, 0, art.linearAt(0, height * 0.2, 0, height * 0.76, ['#5B4DB8', '#C574A8', '#FFB48A'])),
        path(
          `M0 ${height * 0.66}Q${width * 0.3} ${height * 0.52} ${width * 0.56} ${height * 0.64}T${width} ${height * 0.58}V${height}H0Z`,
          '#3A2A68',
        ),
      ),
      path(polygon(playSign, 2 * scale), WHITE),
    ];
  },
];

export const mediaCovers = { ...music, 'poster-small': filmPoster(80, 90), 'poster-film': filmPoster(214, 300) };
