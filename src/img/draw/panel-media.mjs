// Music, films and the lights that follow them.
import { circle, group, line, path, rect, fading } from './kit.mjs';
import { UNLIT, glow, rim } from './device-parts.mjs';
import { INK, SLATE, SPARK } from './panel-parts.mjs';
import { film } from './room-parts.mjs';

/** A record. `outline` is what one sees of it: the cover of the album lies on its middle, or shows through a hole. */
const vinyl = (outline) => (art) => {
  const visible = art.clip(outline);
  const black = art.radialAt(290, 290, 290, [
    [0, '#2A2D3A'],
    [0.62, '#1B1D27'],
    [1, '#12131A'],
  ]);
  const reflection = art.linearAt(150, 0, 430, 0, [
    [0, '#FFFFFF', 0],
    [0.5, '#FFFFFF', 0.2],
    [1, '#FFFFFF', 0],
  ]);
  const groove = (r, opacity) => circle(290, 290, r, 'none', { stroke: '#FFFFFF', 'stroke-width': 2, opacity });
  return [
    group(
      visible,
      circle(290, 290, 290, black),
      path('M290 290L150 -10H430ZM290 290L430 590H150Z', reflection),
      // every third groove stands out
      Array.from({ length: 11 }, (_, i) => groove(186 + i * 9, i % 3 ? 0.05 : 0.1)),
    ),
    circle(290, 290, 287, 'none', { stroke: '#FFFFFF', 'stroke-width': 3, opacity: 0.16 }),
  ];
};

/** It hangs from its upper right corner and swings about it: over the record while music plays, beside it at rest. */
function toneArm(art) {
  const tube = 'M262 34C252 128 232 196 152 234L112 249';
  const metal = art.linearAt(170, 100, 262, 150, [
    [0, '#F8FAFC'],
    [0.6, '#C9D0DD'],
    [1, '#8C96AA'],
  ]);
  return [
    line(tube, '#05070E', 13, { opacity: 0.28, transform: 'translate(6 10)' }),
    line(tube, metal, 12),
    // the head with its needle
    group(
      'transform="translate(84 260) rotate(-20)"',
      rect(-30, -14, 56, 28, 8, art.linear(['#4F5874', '#1C2030'])),
      rect(-24, 10, 8, 12, 2.5, SPARK),
      rect(-18, -6, 26, 4, 2, '#FFFFFF', { opacity: 0.3 }),
    ),
    // the joint
    circle(262, 34, 33, art.linear(['#FFFFFF', '#A7B0C2'], 'd')),
    circle(262, 34, 22, art.linear(['#B9C2D2', '#F1F4F8'], 'd')),
    circle(262, 34, 7, INK),
  ];
}

/** Bars that are highest and strongest in the middle. */
const soundWave = () =>
  Array.from({ length: 43 }, (_, i) => {
    const distance = Math.abs(i - 21) / 21;
    const height = 6 + (1 - distance) * (10 + 34 * Math.abs(Math.sin(i * 1.7) * Math.cos(i * 0.6)));
    return rect(i * 12 + 3, 40 - height / 2, 6, height, 3, '#4AB9A1', { opacity: +(1 - distance * 0.8).toFixed(2) });
  });

/** A plug on its cable, for sound that comes from another device. */
const sourcePlate = (art) => [
  rect(0, 0, 520, 300, 45, SLATE, { opacity: 0.22 }),
  rim(art, 0, 0, 520, 300, 45, 0.3),
  line('M260 70V5', SLATE, 10),
  rect(228, 64, 64, 46, 14, '#AEB8CA'),
  line('M246 114V130M274 114V130', '#AEB8CA', 9),
  circle(260, 87, 6, SPARK),
];

/** What lies between an album's picture and the text on it. */
const musicVeil = (art) => [
  rect(0, 0, 750, 1624, 0, '#0B0B10', { opacity: 0.42 }),
  rect(
    0,
    0,
    750,
    1624,
    0,
    art.linear([
      [0, '#0B0B10', 0.5],
      [0.26, '#0B0B10', 0],
      [0.6, '#0B0B10', 0],
      [1, '#0B0B10', 0.6],
    ]),
  ),
];

const roundedCard = (art) => art.clip('<rect width="240" height="240" rx="60"/>');

/** A dark room with the light of a screen on its floor. */
const darkRoom = (art) => [
  rect(0, 0, 240, 240, 0, art.linear(['#2C2358', '#4A3A8C', '#1B1638'])),
  glow(art, 120, 96, 140, '#B79BFF', 0.5),
  path('M36 142H204L250 240H-10Z', art.linearAt(0, 142, 0, 240, fading('#F3B7C4', 0.34))),
];

const television = (art) =>
  group(
    roundedCard(art),
    darkRoom(art),
    // the screen with a film
    rect(30, 46, 180, 108, 10, '#15122B'),
    film(art, 37, 53, 166, 94, 6),
    // the sideboard, the foot of the television on it, and its two doors
    rect(10, 178, 220, 40, 8, art.linear(['#8C67B4', '#33265F'])),
    rect(112, 154, 16, 18, 0, '#15122B'),
    rect(86, 170, 68, 8, 4, '#15122B'),
    rect(30, 190, 84, 20, 4, '#241B48', { opacity: 0.3 }),
    rect(126, 190, 84, 20, 4, '#241B48', { opacity: 0.3 }),
  );

function karaoke(art) {
  const handle = (colors) =>
    art.linear(
      [
        [0, colors[0]],
        [0.3, colors[1]],
        [1, colors[2]],
      ],
      'h',
    );
  return group(
    roundedCard(art),
    darkRoom(art),
    // the screen with the text; its first line is being sung
    rect(36, 34, 168, 100, 8, art.linear(['#5B4DB8', '#C574A8', '#FFB48A'])),
    rect(62, 58, 116, 8, 4, '#FFFFFF', { opacity: 0.95 }),
    rect(84, 74, 72, 8, 4, '#FFFFFF', { opacity: 0.5 }),
    rect(72, 90, 96, 8, 4, '#FFFFFF', { opacity: 0.5 }),
    // the microphone: handle, collar, head and its grid
    group(
      'transform="translate(128 140) rotate(28)"',
      path('M-15 12H15L9 116Q0 122 -9 116Z', handle(['#6A5AA8', '#B9A8E8', '#2C2358'])),
      rect(-21, 0, 42, 13, 5, '#E9E2FF'),
      circle(0, -20, 28, art.linear(['#F7F2FF', '#8D7CC4'], 'd')),
      line('M-24 -30H24M-27 -16H27M-12 -44V2M12 -44V2', '#4A3A8C', 2.5, { opacity: 0.5 }),
    ),
  );
}

/** The wall behind a television that washes it in the colours of the film. */
const washedWall = (art) => [
  rect(
    0,
    0,
    750,
    1624,
    0,
    art.linear([
      [0, '#1B1730'],
      [0.4, '#151428'],
      [1, '#0D0D16'],
    ]),
  ),
  glow(art, 70, 420, 560, '#FF4F84', 0.6),
  glow(art, 680, 420, 560, '#2F8BFF', 0.6),
  glow(art, 375, 120, 480, '#9A5BFF', 0.6),
  glow(art, 375, 520, 440, '#3FD0D8', 0.34),
];

/** The key that starts and stops the lights: a ring of eight colours around the sign for power. */
const syncKey = (on) => (art) => {
  const colors = ['#FF5F8C', '#FF9D45', '#FFD84A', '#5FDC7A', '#3FC8E8', '#4F8BFF', '#9A6BFF', '#E65FD0'];
  const at = (angle) => `${+(90 + 66 * Math.cos(angle)).toFixed(1)} ${+(90 + 66 * Math.sin(angle)).toFixed(1)}`;
  return [
    on ? glow(art, 90, 90, 90, '#A07BFF', 0.7) : '',
    colors.map((color, i) => {
      // each reaches below the next, so that no gap shows between them
      const end = ((i + 1) * Math.PI) / 4 + (i < 7 ? 0.03 : 0);
      return path(`M${at((i * Math.PI) / 4)}A66 66 0 0 1 ${at(end)}`, 'none', { stroke: on ? color : UNLIT, 'stroke-width': 13 });
    }),
    circle(90, 90, 53, art.linear(on ? ['#FFFFFF', '#CBD2E0'] : ['#B4BBC8', '#848D9F'], 'd')),
    line('M90 68V90M73.500 75.500A22 22 0 1 0 106.500 75.500', on ? '#4B5570' : '#565F72', 7),
  ];
};

/** A key of a player's remote control. */
const arrow = (turn) => () => line('M30 46V14M18 26L30 14L42 26', '#8A8C92', 3.5, turn);

export const pictures = {
  record: [580, 580, vinyl('<circle cx="290" cy="290" r="290"/>')],
  'record-open': [
    580,
    580,
    vinyl('<path d="M290 0A290 290 0 1 1 290 580A290 290 0 1 1 290 0ZM290 114A176 176 0 1 0 290 466A176 176 0 1 0 290 114Z"/>'),
  ],
  'tone-arm': [296, 296, toneArm],
  'source-plate': [520, 300, sourcePlate],
  'sound-wave': [516, 80, soundWave],
  'music-veil': [750, 1624, musicVeil, true],
  'media-television': [240, 240, television],
  'media-karaoke': [240, 240, karaoke],
  'washed-wall': [750, 1624, washedWall],
  'sync-key-on': [180, 180, syncKey(true)],
  'sync-key-off': [180, 180, syncKey(false)],
  'arrow-up': [60, 60, arrow()],
  'arrow-right': [60, 60, arrow({ transform: 'rotate(90 30 30)' })],
  'arrow-down': [60, 60, arrow({ transform: 'rotate(180 30 30)' })],
  'arrow-left': [60, 60, arrow({ transform: 'rotate(270 30 30)' })],
};
