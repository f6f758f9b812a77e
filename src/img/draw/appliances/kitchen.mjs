// What cools, cooks, washes up and makes coffee.
import { circle, ellipse, group, line, path, polygon, rect } from '../kit.mjs';
import { DIM, UNLIT, WATER, body, box, gleam, groundShadow, halo, statusLight, wisp } from '../device-parts.mjs';

export const drawings = {};

/** The light of a fridge's inside around the slit of a door that stands ajar. */
const coldLight = (art, opacity, direction) =>
  art.linear(
    [
      [0, '#6FC4FF', 0],
      [0.5, '#6FC4FF', opacity],
      [1, '#6FC4FF', 0],
    ],
    direction,
  );

drawings.fridge = (art, on) => {
  const material = body(art, on);
  if (on) art.add(halo(art, 120, 114, 114, '#8FD4FF', 0.4));
  art.add(groundShadow(art, 120, 208, 150), box(art, material, 54, 22, 132, 184, 18));
  // between the two doors
  if (on) art.add(rect(94, 22, 52, 184, 0, coldLight(art, 0.85, 'h')), rect(116, 22, 8, 184, 0, '#FFFFFF'));
  else art.add(rect(117, 22, 6, 184, 0, material.deep));
  art.add(
    // the handles
    rect(100, 92, 7, 60, 3.5, material.line),
    rect(133, 92, 7, 60, 3.5, material.line),
    // the display
    rect(66, 40, 28, 34, 8, material.ink),
    statusLight(art, on, 80, 57, '#7CC6FF', 4.5),
  );
};

drawings['fridge-four-door'] = (art) => {
  const material = body(art, true);
  art.add(
    halo(art, 120, 112, 112, '#8FD4FF', 0.4),
    groundShadow(art, 120, 208, 190),
    // the feet and the body
    rect(44, 196, 20, 10, 3, material.line),
    rect(176, 196, 20, 10, 3, material.line),
    box(art, material, 32, 24, 176, 176, 16),
    // between the upper doors, which stand ajar, and between the others
    rect(103.8, 24, 32.4, 108, 0, coldLight(art, 0.8, 'h')),
    rect(117, 24, 6, 108, 0, '#FFFFFF'),
    rect(32, 131, 176, 5, 0, material.deep, { opacity: 0.75 }),
    rect(118, 136, 4, 64, 0, material.deep, { opacity: 0.75 }),
    // the handles
    [98, 135].map((x) => [rect(x, 72, 7, 48, 3.5, material.line), rect(x, 148, 7, 26, 3.5, material.line)]),
    // the display
    rect(48, 42, 34, 42, 9, material.ink),
    rect(57, 52, 16, 4, 2, '#7CC6FF'),
    statusLight(art, true, 65, 70, '#7CC6FF', 4),
  );
};

drawings['fridge-freezer'] = (art) => {
  const material = body(art, true);
  art.add(
    halo(art, 120, 108, 104, '#8FD4FF', 0.42),
    groundShadow(art, 120, 208, 130),
    // the feet and the body
    rect(76, 198, 16, 8, 3, material.line),
    rect(148, 198, 16, 8, 3, material.line),
    box(art, material, 64, 18, 112, 184, 16),
    // between the fridge above and the freezer below
    group(
      art.clip('<rect x="64" y="18" width="112" height="184" rx="16"/>'),
      rect(64, 114, 112, 32, 0, coldLight(art, 0.8, 'v')),
      rect(64, 127, 112, 6, 0, '#FFFFFF'),
    ),
    // the handles
    rect(76, 66, 7, 46, 3.5, material.line),
    rect(76, 146, 7, 32, 3.5, material.line),
    // the display
    rect(128, 34, 34, 14, 7, material.ink),
    statusLight(art, true, 152, 41, '#7CC6FF', 3.5),
  );
};

drawings.dishwasher = (art, on) => {
  const material = body(art, on);
  if (on) art.add(halo(art, 120, 124, 116, '#2D9BFF', 0.32));
  art.add(
    groundShadow(art, 120, 211, 160),
    box(art, material, 40, 28, 160, 180, 22),
    // the display
    rect(56, 42, 128, 20, 10, material.ink),
    statusLight(art, on, 168, 52, '#7CC6FF', 4.5),
    rect(68, 49.5, 34, 5, 2.5, on ? '#7CC6FF' : DIM),
    // the window with five plates in their rack
    rect(56, 76, 128, 114, 16, on ? art.linear(['#1F4E80', '#12233D']) : material.ink),
    [78, 99, 120, 141, 162].map((x) => [
      ellipse(x, 132, 9, 34, art.linear(on ? ['#FFFFFF', '#A9C4E4'] : ['#9AA2B2', '#717A8D'], 'h')),
      ellipse(x + 2, 132, 4, 25, on ? '#7FA3CF' : '#666F82', { opacity: 0.6 }),
    ]),
    rect(66, 162, 108, 6, 3, on ? '#7CC6FF' : DIM),
  );
};

drawings.oven = (art, on) => {
  const material = body(art, on);
  if (on) art.add(halo(art, 120, 132, 108, '#FFA93D', 0.42));
  art.add(
    groundShadow(art, 120, 209, 170),
    box(art, material, 34, 34, 172, 172, 22),
    // the knobs and the display
    circle(62, 56, 9, material.deep),
    circle(90, 56, 9, material.deep),
    rect(126, 47, 62, 18, 9, material.ink),
    statusLight(art, on, 174, 56, '#FFB23E', 4),
    // the door and its window
    rect(50, 92, 140, 98, 14, material.ink),
    rect(60, 102, 120, 78, 8, on ? art.linear(['#FFE3A6', '#FFA94A', '#C4571F']) : '#343A4A'),
  );
  // a loaf of bread with three cuts
  if (on)
    art.add(
      path('M82 158C80 132 98 122 120 122S160 132 158 158Z', art.linear(['#B8652E', '#6E3013'])),
      line('M103 132L109 142M120 129V140M137 132L131 142', '#FFD9A0', 4),
    );
  // the shelf and the handle of the door
  art.add(rect(66, 158, 108, 6, 3, on ? '#5A2710' : '#5A6375'), rect(62, 78, 116, 8, 4, material.line));
};

drawings['rice-cooker'] = (art, on) => {
  const material = body(art, on);
  if (on)
    art.add(
      halo(art, 120, 126, 112, '#FFC15A', 0.36),
      wisp(art, 104, 62, 40, '#FFD08A', 8, 0.8),
      wisp(art, 136, 62, 40, '#FFD08A', 8, 0.8),
    );
  art.add(
    groundShadow(art, 120, 207, 170),
    // the pot, the lid with its knob, and the edge between them
    path('M36 124H204V152C204 188 182 206 156 206H84C58 206 36 188 36 152Z', material.round),
    path('M38 118C40 86 74 70 120 70S200 86 202 118Z', material.face),
    rect(96, 62, 48, 13, 6.5, material.deep),
    rect(30, 114, 180, 12, 6, material.deep),
    // the display
    rect(84, 140, 72, 42, 14, material.ink),
    statusLight(art, on, 104, 161, '#FFB23E', 6),
    rect(120, 153, 24, 5, 2.5, on ? '#FFD27A' : DIM),
    rect(120, 164, 16, 5, 2.5, on ? '#FFD27A' : DIM, { opacity: 0.5 }),
    gleam('M58 106C64 92 82 84 104 82', 5, on ? 0.9 : 0.25),
  );
};

drawings['cooker-hood'] = (art, on) => {
  const material = body(art, on);
  const hood = [
    [84, 66],
    [156, 66],
    [212, 108, 9],
    [212, 122, 9],
    [28, 122, 9],
    [28, 108, 9],
  ];
  if (on) {
    art.add(halo(art, 120, 130, 100, '#FFC15A', 0.34));
    // the light on the stove
    const light = art.linearAt(0, 114, 0, 194, [
      [0, '#FFE3A6', 0.75],
      [1, '#FFC15A', 0.04],
    ]);
    art.add(path('M56 114H184L206 194H34Z', light));
  }
  art.add(
    // the duct, the hood and its lamp
    rect(90, 24, 60, 58, 8, material.round),
    path(polygon(hood, 8), material.face),
    rect(52, 112, 136, 7, 3.5, on ? '#FFF1CF' : material.deep),
    // the stove, and a pot with its handles on the hotplate
    groundShadow(art, 120, 208, 180),
    rect(36, 194, 168, 12, 6, material.ink),
    rect(70, 164, 100, 8, 4, material.deep),
    rect(80, 160, 80, 34, 9, material.round),
    rect(84, 190, 72, 7, 3.5, on ? '#FF7E2E' : material.deep),
  );
  // the steam
  if (on) art.add([98, 120, 142].map((x) => wisp(art, x, 154, 34, '#FF9D45', 7, 0.95)));
};

drawings['coffee-machine'] = (art, on) => {
  const material = body(art, on);
  if (on) art.add(halo(art, 120, 118, 112, '#FFB36B', 0.36));
  art.add(
    groundShadow(art, 120, 208, 160),
    box(art, material, 46, 28, 148, 178, 24),
    // the niche for the cup
    rect(62, 84, 116, 106, 14, on ? art.linear(['#6B4A3C', '#2A1C1B']) : material.ink),
    // the knob, the display and the spout
    circle(76, 56, 10, material.deep),
    rect(98, 46, 80, 20, 10, material.ink),
    statusLight(art, on, 164, 56, '#FFB23E', 4.5),
    path('M96 84H144V94Q144 104 134 104H106Q96 104 96 94Z', material.round),
  );
  // the coffee that flows
  if (on) art.add(line('M112 106V140M128 106V140', '#C98A55', 5));
  art.add(
    // the cup, its handle, its rim and the coffee in it
    path('M88 136H146V154Q146 178 124 178H110Q88 178 88 154Z', on ? art.linear(['#FFFFFF', '#D4C9C4'], 'd') : '#9AA2B2'),
    path('M146 144Q162 142 162 153T144 165', 'none', { stroke: on ? '#E8E0DC' : DIM, 'stroke-width': 6 }),
    ellipse(117, 137, 29, 5.5, on ? '#FFFFFF' : '#B4BBC8'),
    ellipse(117, 137.5, 24, 3.6, on ? '#8A5230' : UNLIT),
    // the grid below it
    rect(74, 182, 92, 6, 3, material.deep),
  );
};

drawings['water-purifier'] = (art, on) => {
  const material = body(art, on);
  const color = '#39D1FF';
  if (on) art.add(halo(art, 130, 124, 108, color, 0.36));
  art.add(
    groundShadow(art, 120, 208, 180),
    // the tap
    line('M104 76H160Q176 76 176 92V108', on ? '#C9D0DD' : DIM, 15),
    rect(164, 102, 24, 12, 4, material.deep),
    // the body and the foot
    box(art, material, 32, 34, 88, 172, 24),
    box(art, material, 32, 192, 180, 14, 7),
    // the filter with the water in it
    rect(58, 92, 36, 84, 18, material.ink),
    on ? path('M64 128Q70 124 76 128T88 128V158A12 12 0 0 1 64 158Z', art.linear(WATER)) : '',
    statusLight(art, on, 76, 64, color, 6),
  );
  // the water that flows, the glass and the water in it
  if (on) art.add(rect(172.5, 114, 7, 40, 0, art.linear(['#BDE3FF', '#7CC6FF'])));
  art.add(path('M148 130H204L198 186Q197.5 192 191 192H161Q154.5 192 154 186Z', on ? '#A9DDFF' : DIM, { opacity: 0.45 }));
  if (on) art.add(path('M150.5 152Q163 146 176 152T201.5 152L198 184Q197.5 190 191 190H161Q154.5 190 154 184Z', art.linear(WATER)));
};

drawings.sterilizer = (art, on) => {
  const material = body(art, on);
  const color = '#8C6BFF';
  if (on) art.add(halo(art, 120, 120, 118, color, 0.5));
  art.add(
    groundShadow(art, 120, 208, 160),
    box(art, material, 44, 28, 152, 178, 22),
    // the window with its lamp, the status light and the label
    rect(58, 42, 124, 132, 13, on ? art.linear(['#C9B5FF', '#7A55E8', '#3A2A86']) : material.ink),
    rect(76, 52, 88, 7, 3.5, on ? '#FFFFFF' : UNLIT),
    statusLight(art, on, 170, 190, color, 4.5),
    rect(60, 187, 34, 6, 3, material.deep),
  );
  const china = on ? art.linear(['#FFFFFF', '#B9A6F5'], 'd') : DIM;
  const shelf = on ? '#E4DAFF' : UNLIT;
  art.add(
    // two cups on the upper shelf, a bowl on the lower
    path('M74 78H112V92Q112 106 98 106H88Q74 106 74 92Z', china),
    path('M128 78H166V92Q166 106 152 106H142Q128 106 128 92Z', china),
    rect(66, 106, 108, 5, 2.5, shelf),
    path('M82 130H158Q156 158 132 160H108Q84 158 82 130Z', china),
    rect(66, 160, 108, 5, 2.5, shelf),
    // the light on the window
    path('M58 46H120L77.84 170H58Z', '#FFFFFF', { opacity: on ? 0.12 : 0.06 }),
  );
};
