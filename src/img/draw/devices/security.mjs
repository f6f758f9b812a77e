// The lock, the camera and the two sensors that most homes have.
import { circle, group, line, path, rect } from '../kit.mjs';
import { DIM, UNLIT, body, box, groundShadow, halo, spot } from '../device-parts.mjs';

export const drawings = {};

drawings.lock = (art, on) => {
  const material = body(art, on);
  if (on) art.add(halo(art, 96, 96, 96, '#FFB02E', 0.42));
  art.add(box(art, material, 60, 26, 72, 188, 30), rect(68, 36, 56, 92, 22, material.ink));
  // the digits: three rows of three and the zero
  for (let row = 0; row < 4; row++)
    for (let column = 0; column < 3; column++)
      if (row < 3 || column === 1) art.add(circle(83 + column * 13, 56 + row * 17, 3.8, on ? '#FFE36A' : DIM));
  art.add(
    // the handle with the light on it; on, it is pressed down
    circle(96, 164, 25, on ? '#AEB7C8' : '#747D90'),
    group(
      on ? 'transform="rotate(34 96 164)"' : '',
      rect(84, 151, 116, 26, 13, art.linear(on ? ['#FFFFFF', '#B9C2D2'] : ['#C3C9D5', '#7B8496'])),
      rect(98, 154.5, 90, 3, 1.5, '#FFFFFF', { opacity: on ? 0.9 : 0.3 }),
    ),
    circle(96, 164, 8, material.deep),
  );
};

drawings.camera = (art, on) => {
  const material = body(art, on);
  const color = '#39D1FF';
  if (on) art.add(halo(art, 120, 104, 104, color, 0.4));
  art.add(
    groundShadow(art, 120, 210, 120),
    // the neck, the foot and the head
    path('M106 150H134L140 196H100Z', material.round),
    box(art, material, 72, 190, 96, 18, 9),
    box(art, material, 44, 34, 152, 128, 46),
    // the lens with two reflections
    circle(120, 98, 48, material.ink),
    circle(120, 98, 30, on ? art.radialAt(112, 90, 37, ['#8DEBFF', '#1F7FB8', '#0E2E4D']) : '#2E3444'),
    circle(108, 86, 8, '#FFFFFF', { opacity: on ? 0.9 : 0.28 }),
    circle(131, 110, 4, '#FFFFFF', { opacity: on ? 0.5 : 0.14 }),
    // the status light
    circle(174, 60, 5, on ? color : UNLIT),
  );
};

drawings['motion-sensor'] = (art, on) => {
  const material = body(art, on);
  const color = '#34E9C2';
  if (on)
    art.add(
      halo(art, 120, 118, 118, color, 0.34),
      // a wave on either side
      line('M44 172A96 96 0 0 1 44 76M196 172A96 96 0 0 0 196 76', color, 8, { opacity: 0.8 }),
    );
  art.add(
    box(art, material, 74, 34, 92, 172, 36),
    // the lens with its facets
    rect(86, 64, 68, 76, 32, art.linear(on ? ['#B6FFEC', '#22C9A5'] : ['#7E8799', '#646D80'], 'd')),
    group(
      art.clip('<rect x="86" y="64" width="68" height="76" rx="32"/>'),
      line('M86 84H154M86 102H154M86 120H154M108 64V140M132 64V140', '#FFFFFF', 2.5, { opacity: on ? 0.55 : 0.16 }),
    ),
    // the status light
    circle(120, 170, 5, on ? color : UNLIT),
  );
};

// On, it reports an open door.
drawings['door-sensor'] = (art, on) => {
  const material = body(art, on);
  art.add(groundShadow(art, 120, 209, 150));
  if (on) art.add(halo(art, 104, 124, 112, '#FFC46B', 0.42));
  // the frame
  art.add(path('M44 206V48A18 18 0 0 1 62 30H178A18 18 0 0 1 196 48V206H180V50A6 6 0 0 0 174 44H66A6 6 0 0 0 60 50V206Z', material.face));
  if (on)
    art.add(
      // the light from the other room, the door ajar and its handle
      rect(60, 46, 120, 160, 4, art.linear(['#FFE9BE', '#FFC06A'])),
      path('M180 46L122 62V214L180 206Z', art.linear(['#8FA0BF', '#5D6C8C'], 'h')),
      rect(131, 134, 7, 22, 3.5, '#F3F5F9'),
      // the magnet on the door, the sensor on the frame and its light
      rect(160, 54, 14, 34, 5, '#F3F5F9'),
      rect(190, 54, 16, 34, 6, '#F3F5F9'),
      circle(198, 64, 4.5, '#33A2F6'),
      spot(art, 198, 64, 13, '#33A2F6', 0.7),
    );
  else
    art.add(
      // the closed door and its handle
      rect(62, 46, 116, 160, 4, art.linear(['#7D8699', '#5B6477'], 'd')),
      rect(76, 130, 7, 24, 3.5, '#B4BBC8'),
      // the magnet, the sensor and its light
      rect(156, 54, 14, 34, 5, '#B4BBC8'),
      rect(182, 54, 16, 34, 6, '#B4BBC8'),
      circle(190, 64, 4.5, UNLIT),
    );
};
