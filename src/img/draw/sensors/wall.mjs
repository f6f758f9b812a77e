// What hangs on a wall: door stations, controllers, switches. Also the plain box that stands for any other device.
import { circle, ellipse, group, line, path, rect, fading } from '../kit.mjs';
import { DIM, FIRE, UNLIT, body, box, groundShadow, halo, statusLight, spot } from '../device-parts.mjs';
import { flame, placed, snowflake } from '../device-signs.mjs';

export const drawings = {};

drawings['access-reader'] = (art, on) => {
  const material = body(art, on);
  const color = '#35D07F';
  if (on) art.add(halo(art, 142, 112, 98, color, 0.36));
  art.add(
    groundShadow(art, 71, 208, 130),
    // the frame of the door, the door and its handle
    path('M20 206V44A16 16 0 0 1 36 28H106A16 16 0 0 1 122 44V206Z', material.face),
    rect(32, 40, 78, 166, 0, on ? art.linear(['#8FA0BF', '#5D6C8C']) : art.linear(['#7D8699', '#5B6477'], 'd')),
    rect(94, 112, 8, 30, 4, on ? '#F3F5F9' : '#B4BBC8'),
    // the reader, its light and two radio waves
    box(art, material, 134, 62, 84, 120, 24),
    rect(143, 71, 66, 102, 16, material.ink),
    circle(176, 146, 9, on ? color : UNLIT),
    on ? spot(art, 176, 146, 24, color, 0.7) : '',
    line('M163 118A18 18 0 0 1 189 118M153 104A32 32 0 0 1 199 104', on ? '#8FF0BC' : UNLIT, 7),
  );
};

drawings['door-station'] = (art, on) => {
  const material = body(art, on);
  if (on) art.add(halo(art, 120, 116, 114, '#FFC46B', 0.34));
  art.add(
    box(art, material, 22, 44, 196, 150, 26),
    // the screen
    rect(34, 56, 140, 126, 15, on ? art.linear(['#2B4F8C', '#6F74B8', '#E79C86']) : '#3A4152'),
  );
  if (on)
    art.add(
      group(
        art.clip('<rect x="34" y="56" width="140" height="126" rx="15"/>'),
        // the ground, the door, its light and the light on the ground
        rect(34, 160, 140, 30, 0, '#372F5C'),
        rect(68, 78, 72, 84, 6, '#F4E6D2'),
        rect(78, 88, 52, 74, 3, art.linear(['#FFF7E6', '#FFCB7A'])),
        path('M78 162H130L160 190H48Z', '#FFCB7A', { opacity: 0.6 }),
        // the visitor
        circle(104, 112, 11, '#4A3A5C'),
        path('M84 162V146Q84 128 104 128T124 146V162Z', '#4A3A5C'),
      ),
    );
  // the keys
  art.add(statusLight(art, on, 196, 78, '#35D07F', 8), circle(196, 119, 8, material.deep), circle(196, 160, 8, material.deep));
};

drawings['climate-controller'] = (art, on) => {
  const material = body(art, on);
  const color = '#57A1FF';
  if (on) art.add(halo(art, 120, 120, 118, color, 0.36));
  art.add(
    box(art, material, 36, 36, 168, 168, 30),
    // the window with a snowflake
    rect(50, 50, 140, 100, 19, material.ink),
    placed(120, 100, 0.9, snowflake(on ? art.linearAt(0, -40, 0, 40, ['#D3EAFF', color]) : DIM)),
    // the keys for less and more
    line('M64 177H86', material.line, 7),
    line('M154 177H176M165 166V188', material.line, 7),
    statusLight(art, on, 120, 177, color, 6),
  );
};

drawings['climate-gateway'] = (art, on) => {
  const material = body(art, on);
  if (on) art.add(halo(art, 120, 110, 110, '#B79BFF', 0.3));
  art.add(
    // the pipes and their nuts: the first is cold, the last warm
    [
      [66, '#57A1FF'],
      [102, '#AEB8CA'],
      [138, '#AEB8CA'],
      [174, '#FF7E2E'],
    ].map(([x, color]) => [rect(x - 5, 160, 10, 50, 4, on ? color : UNLIT), rect(x - 9, 158, 18, 18, 4, material.line)]),
    box(art, material, 28, 40, 184, 124, 28),
    // the window with a snowflake and a flame
    rect(42, 54, 156, 82, 18, material.ink),
    placed(84, 95, 0.68, snowflake(on ? '#8CC4FF' : DIM, 9)),
    placed(156, 95, 0.68, flame(on ? art.linear(FIRE) : DIM, on ? '#FFF1CF' : '')),
    // the status light
    rect(96, 146, 48, 6, 3, on ? '#1BE0B6' : UNLIT),
  );
};

drawings['wall-switch'] = (art, on) => {
  const material = body(art, on);
  if (on) art.add(halo(art, 120, 120, 118, '#FFC15A', 0.36));
  art.add(
    box(art, material, 36, 36, 168, 168, 30),
    rect(56, 56, 128, 128, 18, on ? '#98A2B5' : '#5F687B', { opacity: 0.7 }),
    // the upper and the lower half of the key
    path('M59 120V76Q59 59 76 59H164Q181 59 181 76V120Z', art.linear(on ? ['#D3D9E4', '#E9EDF3'] : ['#8A92A3', '#A3ABBA'])),
    path('M59 120H181V164Q181 181 164 181H76Q59 181 59 164Z', art.linear(on ? ['#FFFFFF', '#DDE2EB'] : ['#B4BBC8', '#949CAC'])),
    // the bar that lights up
    on ? ellipse(120, 156, 44, 22, art.radial(fading('#FFC15A', 0.6))) : '',
    rect(94, 151, 52, 10, 5, on ? art.linear(['#FFD27A', '#FF9D2E']) : UNLIT),
  );
};

drawings['plug-adapter'] = (art, on) => {
  const material = body(art, on);
  if (on) art.add(halo(art, 120, 120, 118, '#53D8BB', 0.36));
  art.add(
    box(art, material, 62, 22, 116, 196, 58),
    // the socket and its holes
    circle(120, 84, 46, material.bezel),
    circle(120, 84, 40, art.linear(on ? ['#C3CBD9', '#EEF1F6'] : ['#7F8799', '#A3ABBA'], 'd')),
    circle(104, 84, 8, material.ink),
    circle(136, 84, 8, material.ink),
    // the key with its ring of light
    circle(120, 168, 24, on ? art.linear(['#8FF0DA', '#2FB898'], 'd') : '#7B8496'),
    circle(120, 168, 18, material.face),
    line('M120 158V167', on ? '#2FB898' : material.line, 5),
  );
};

// Any device, and one that the app does not know yet.
drawings.device = (art, on) => {
  const material = body(art, on);
  const color = '#1BE0B6';
  if (on) art.add(halo(art, 120, 120, 118, color, 0.34));
  art.add(
    groundShadow(art, 120, 207, 170),
    box(art, material, 42, 58, 156, 148, 38),
    rect(60, 76, 120, 84, 24, material.ink),
    statusLight(art, on, 120, 118, color, 13),
    rect(96, 176, 48, 7, 3.5, material.deep),
  );
};
