// What warns of smoke, gas, water and burglars.
import { circle, line, path, rect } from '../kit.mjs';
import {
  DIM,
  FIRE,
  UNLIT,
  WATER,
  body,
  box,
  disc,
  gleam,
  groundShadow,
  halo,
  statusLight,
  roundRim,
  spot,
  wisp,
} from '../device-parts.mjs';
import { drop, flame, placed } from '../device-signs.mjs';

export const drawings = {};

const RED = '#E83939';
const ALARM = ['#FF9A8F', RED];

drawings['smoke-sensor'] = (art, on) => {
  const material = body(art, on);
  if (on)
    art.add(
      halo(art, 120, 92, 92, RED, 0.4),
      // the smoke that rises to it
      wisp(art, 96, 214, 52, '#A6B0C4', 10),
      wisp(art, 122, 214, 62, '#A6B0C4', 10),
      wisp(art, 148, 214, 46, '#A6B0C4', 10),
    );
  art.add(
    disc(art, material, 120, 92, 70),
    // the ring of light, and the window with its status light
    circle(120, 92, 47, 'none', { stroke: on ? art.linear(ALARM, 'd') : '#7B8496', 'stroke-width': 10 }),
    circle(120, 92, 30, material.ink),
    statusLight(art, on, 120, 92, '#FF7468', 9),
  );
};

drawings['gas-sensor'] = (art, on) => {
  const material = body(art, on);
  if (on) art.add(halo(art, 120, 120, 118, '#FF7E2E', 0.4));
  art.add(
    box(art, material, 40, 36, 160, 168, 32),
    // the window with a flame
    rect(58, 54, 124, 94, 22, material.ink),
    placed(120, 102, 0.9, flame(on ? art.linear(FIRE) : DIM, on ? '#FFF1CF' : '')),
    // the slots
    rect(62, 164, 70, 6, 3, material.deep),
    rect(62, 177, 70, 6, 3, material.deep),
    statusLight(art, on, 170, 173, RED, 7),
  );
};

drawings['leak-sensor'] = (art, on) => {
  const material = body(art, on);
  if (on)
    art.add(
      halo(art, 120, 124, 116, '#57A1FF', 0.36),
      // the puddle and the light on it
      path(
        'M30 150C22 118 52 112 76 116C100 86 142 92 156 112C190 104 222 122 214 154C206 190 160 186 142 204C116 220 88 206 78 196C52 200 36 176 30 150Z',
        art.linear(WATER, 'd'),
      ),
      gleam('M56 154C64 140 78 140 86 146M150 182C166 180 182 172 186 160', 6, 0.7),
    );
  art.add(
    disc(art, material, 120, 98, 62),
    // the window with a drop
    circle(120, 98, 42, material.ink),
    placed(120, 98, 0.6, drop(on ? WATER[0] : DIM)),
  );
};

drawings['emergency-button'] = (art, on) => {
  const material = body(art, on);
  if (on) art.add(halo(art, 120, 120, 118, RED, 0.4));
  art.add(
    box(art, material, 36, 36, 168, 168, 34),
    circle(120, 120, 62, material.bezel),
    // the button and its hollow
    circle(120, 120, 52, on ? art.linear(['#FF8B80', RED, '#B81F2A'], 'd') : '#7B6A74'),
    roundRim(art, 120, 120, 52, on ? 0.8 : 0.25),
    circle(120, 120, 34, on ? art.linear(['#D92F33', '#FF7468'], 'd') : '#6C5E69'),
  );
};

drawings.siren = (art, on) => {
  const material = body(art, on);
  if (on)
    art.add(
      halo(art, 120, 104, 104, RED, 0.5),
      // the sound on either side
      line('M40 128A84 84 0 0 1 52 62M200 128A84 84 0 0 0 188 62', '#FF6B60', 9, { opacity: 0.9 }),
    );
  art.add(
    groundShadow(art, 120, 207, 150),
    // the red glass, the lamp in it and the light on it
    path('M70 156V98A50 50 0 0 1 170 98V156Z', art.linear(on ? ['#FFB0A6', '#F0504A', '#B81F2A'] : ['#9A8690', '#6E606B'])),
    rect(106, 92, 28, 64, 12, on ? '#FFF1E6' : '#B4A6AE', { opacity: on ? 0.9 : 0.3 }),
    gleam('M82 146V98Q82 72 106 62', 6, on ? 0.6 : 0.2),
    // the foot with its slots
    box(art, material, 46, 152, 148, 54, 18),
    [166, 176, 186].map((y) => rect(84, y, 72, 5, 2.5, material.deep)),
  );
};

/** The shield that stands for the whole alarm system: its border and its dark glass. */
function shield(art, on, color) {
  const material = body(art, on);
  const outline =
    'M0 -94C24 -76 50 -70 76 -70Q84 -70 84 -62V-4C84 46 46 78 0 98C-46 78 -84 46 -84 -4V-62Q-84 -70 -76 -70C-50 -70 -24 -76 0 -94Z';
  if (on) art.add(halo(art, 120, 120, 118, color, 0.42));
  art.add(placed(120, 120, 0.98, path(outline, material.face)), placed(120, 120, 0.8, path(outline, material.ink)));
}

drawings['alarm-armed'] = (art, on) => {
  const color = '#34E9C2';
  shield(art, on, color);
  if (on)
    art.add(
      spot(art, 120, 118, 62, color, 0.4),
      // a tick
      line('M92 120L112 140L150 98', art.linearAt(92, 98, 150, 140, ['#C4FFEF', '#2FC7A2']), 13),
    );
  else art.add(line('M98 118H142', DIM, 11));
};

// The page writes the seconds that are left into the ring.
drawings['alarm-arming'] = (art) => {
  shield(art, true, '#FFDB0F');
  art.add(circle(120, 114, 50, 'none', { stroke: art.linear(['#FFE36A', '#FFB02E'], 'd'), 'stroke-width': 7 }));
};

drawings['alarm-panel'] = (art, on) => {
  shield(art, on, RED);
  if (on) art.add(spot(art, 120, 112, 44, RED, 0.75));
  art.add(circle(120, 112, 22, on ? art.linear(ALARM, 'd') : UNLIT), rect(98, 150, 44, 7, 3.5, on ? '#8C96AA' : UNLIT));
};
