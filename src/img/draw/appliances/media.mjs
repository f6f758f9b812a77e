// What plays music and films, and the lights that follow them.
import { circle, group, line, path, polygon, rect, fading } from '../kit.mjs';
import { UNLIT, body, box, disc, groundShadow, halo, statusLight, rim, spot } from '../device-parts.mjs';

export const drawings = {};

drawings.amplifier = (art, on) => {
  const material = body(art, on);
  if (on) art.add(halo(art, 120, 124, 112, '#FFB02E', 0.34));
  art.add(
    groundShadow(art, 120, 187, 190),
    // the feet and the body
    rect(44, 174, 26, 12, 4, material.deep),
    rect(170, 174, 26, 12, 4, material.deep),
    box(art, material, 20, 72, 200, 106, 20),
    // the screen with the levels of the sound
    rect(34, 88, 92, 74, 12, material.ink),
    [18, 34, 46, 28, 40, 20].map((level, i) =>
      rect(45 + i * 12.5, 150 - level, 7, level, 3.5, on ? art.linearAt(0, 100, 0, 150, ['#FFE36A', '#FF9D2E']) : UNLIT),
    ),
    // the knob
    circle(172, 125, 35, on ? '#A9B3C5' : '#747D90'),
    disc(art, material, 172, 125, 29),
    line('M172 108V118', on ? '#FF9D2E' : material.line, 6),
  );
};

drawings.player = (art, on) => {
  const material = body(art, on);
  const triangle = [
    [102, 64],
    [148, 90],
    [102, 116],
  ];
  if (on) art.add(halo(art, 120, 96, 96, '#7F8CFF', 0.42));
  art.add(
    groundShadow(art, 120, 207, 190),
    // a screen with the sign for play
    rect(34, 34, 172, 112, 14, art.linear(on ? ['#454D66', '#1C2030'] : ['#747D90', '#4A5163'], 'd')),
    rect(42, 42, 156, 96, 8, on ? art.linear(['#3A3F8C', '#8C63B8', '#F08C7E']) : '#3A4152'),
    path(polygon(triangle, 6), '#FFFFFF', { opacity: on ? 0.95 : 0.22 }),
    // the player below it, with its slot
    box(art, material, 24, 162, 192, 44, 14),
    rect(40, 180, 84, 8, 4, material.ink),
    statusLight(art, on, 194, 184, '#5F6CFF', 5),
  );
};

drawings.projector = (art, on) => {
  const material = body(art, on);
  if (on) {
    art.add(halo(art, 120, 104, 104, '#A9B8FF', 0.3));
    const beam = art.linearAt(0, 150, 0, 30, [
      [0, '#FFFFFF', 0.9],
      [0.5, '#C3CCFF', 0.45],
      [1, '#A9B8FF', 0],
    ]);
    art.add(path('M140 148L28 30H212Z', beam));
  }
  art.add(
    groundShadow(art, 120, 207, 180),
    // the feet and the body
    rect(48, 194, 22, 12, 4, material.deep),
    rect(170, 194, 22, 12, 4, material.deep),
    box(art, material, 28, 118, 184, 80, 26),
    // the lens
    circle(140, 158, 33, material.bezel),
    circle(140, 158, 27, material.ink),
    circle(140, 158, 17, on ? art.radialAt(136, 152, 20, ['#FFFFFF', '#DDE3FF', '#8C9BFF']) : '#2E3444'),
    // the slots
    [146, 158, 170].map((y) => rect(48, y, 36, 5, 2.5, material.deep)),
    statusLight(art, on, 192, 140, '#7F8CFF', 4.5),
  );
};

drawings['projection-screen'] = (art, on) => {
  const material = body(art, on);
  if (on) art.add(halo(art, 120, 116, 114, '#A9B8FF', 0.4));
  art.add(
    // the cloth with its dark border
    rect(34, 50, 172, 138, 4, on ? '#2A2F42' : '#5A6375'),
    rect(42, 56, 156, 124, 3, art.linear(on ? ['#FFFFFF', '#DCE2FF', '#B9C2F5'] : ['#A9B0BE', '#868E9F'], 'd')),
  );
  if (on)
    art.add(
      // the film: the sun and two hills
      circle(150, 122, 20, '#FFE9C4'),
      path('M42 146Q78 112 116 136T198 128V177Q198 180 195 180H45Q42 180 42 177Z', '#A9B2F0'),
      path('M42 164Q90 142 134 160T198 156V177Q198 180 195 180H45Q42 180 42 177Z', '#8791DE'),
    );
  art.add(
    // the case above, the bar below and the cord to pull
    box(art, material, 22, 32, 196, 24, 12),
    box(art, material, 32, 184, 176, 12, 6),
    line('M120 196V208', material.line, 3),
    circle(120, 210, 4, material.deep),
  );
};

drawings['poster-screen'] = (art) => {
  const material = body(art, true);
  art.add(
    halo(art, 120, 100, 100, '#FF9DA0', 0.4),
    groundShadow(art, 120, 207, 120),
    // the pole, the foot and the frame
    rect(110, 168, 20, 32, 0, material.round),
    box(art, material, 72, 192, 96, 14, 7),
    rect(64, 18, 112, 156, 14, art.linear(['#454D66', '#1C2030'], 'd')),
    // the poster: the sun, a hill and two lines of text
    group(
      art.clip('<rect x="72" y="26" width="96" height="140" rx="8"/>'),
      rect(72, 26, 96, 140, 0, art.linear(['#5B4DB8', '#C574A8', '#FFB48A'])),
      circle(120, 84, 26, '#FFF1D6'),
      path('M72 112Q96 92 122 108T168 100V166H72Z', '#4A3A8C'),
      rect(88, 126, 64, 8, 4, '#FFFFFF', { opacity: 0.95 }),
      rect(100, 142, 40, 6, 3, '#FFFFFF', { opacity: 0.6 }),
    ),
    rim(art, 64, 18, 112, 156, 14, 0.4),
  );
};

drawings['light-effects'] = (art) => {
  const material = body(art, true);
  // five lamps: where each stands, and where its beam ends
  const lamps = [
    [48, 38, '#FF6F91'],
    [84, 79, '#FFB23E'],
    [120, 120, '#5FDC7A'],
    [156, 161, '#4FA8FF'],
    [192, 202, '#A07BFF'],
  ];
  art.add(
    lamps.map(([x, end, color]) =>
      path(`M${x - 8} 132H${x + 8}L${end + 20} 34H${end - 20}Z`, art.linearAt(0, 132, 0, 34, fading(color, 0.85))),
    ),
    groundShadow(art, 120, 205, 200),
    box(art, material, 18, 122, 204, 82, 22),
    rect(30, 134, 180, 34, 15, material.ink),
    lamps.map(([x, , color]) => [spot(art, x, 151, 15, color, 0.7), circle(x, 151, 8, color)]),
    // the label and the key
    rect(40, 181, 60, 6, 3, material.deep),
    circle(200, 184, 6, material.deep),
  );
};

drawings['sync-box'] = (art, on) => {
  const material = body(art, on);
  if (on)
    art.add(halo(art, 84, 132, 84, '#FF6F91', 0.55), halo(art, 156, 132, 84, '#4FA8FF', 0.55), halo(art, 120, 110, 96, '#A07BFF', 0.4));
  art.add(
    groundShadow(art, 120, 173, 200),
    rect(20, 104, 200, 66, 22, art.linear(on ? ['#4A5270', '#1E2231'] : [material.bezel, '#4A5163'], 'd')),
    rim(art, 20, 104, 200, 66, 22, on ? 0.5 : 0.3),
    // the coloured strip, the key with its light, and the label
    rect(34, 148, 172, 8, 4, on ? art.linear(['#FF6F91', '#A07BFF', '#4FA8FF', '#3FE0C0'], 'h') : UNLIT),
    circle(186, 126, 9, on ? '#2B3147' : '#5A6375'),
    statusLight(art, on, 186, 126, '#FFFFFF', 3.5),
    rect(44, 123, 44, 6, 3, '#FFFFFF', { opacity: on ? 0.34 : 0.16 }),
  );
};
