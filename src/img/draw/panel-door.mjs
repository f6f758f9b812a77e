// What a camera at the door sees.
import { circle, path, rect, fading } from './kit.mjs';
import { glow, trapezium } from './device-parts.mjs';
import { lightFromShade, softGlow, lightOnGround, sprig, wall } from './room-parts.mjs';

function entrance(art) {
  wall(art, '#C98E78', '#80554A', '#3A2725');
  return [
    // the ground
    rect(0, 330, 750, 110, 0, art.linearAt(680, 330, 80, 440, ['#8F7464', '#2A1E1B'])),
    // the frame and the door
    rect(296, 70, 190, 262, 8, '#2A1A16'),
    rect(306, 80, 170, 252, 4, art.linearAt(476, 80, 306, 332, ['#5F9183', '#2B4B47'])),
    // its two windows, the panels below them and the knob
    rect(326, 102, 60, 96, 5, art.linear(['#FFF3DC', '#FFCF88'])),
    rect(396, 102, 60, 96, 5, art.linear(['#FFE9BE', '#FFC06A'])),
    rect(326, 216, 60, 92, 5, '#234240', { opacity: 0.55 }),
    rect(396, 216, 60, 92, 5, '#234240', { opacity: 0.55 }),
    circle(464, 206, 6, '#F3D9A8'),
    // the lantern and its light on the wall
    softGlow(art, 560, 150, 250, 0.85),
    lightFromShade(art, 560, 150, 150, 190, 0.4),
    rect(553, 106, 14, 14, 4, '#241913'),
    path(trapezium(560, 120, 36, 170, 26, 6), art.linear(['#FFF8E8', '#FFCB7A'])),
    rect(539, 116, 42, 7, 3, '#241913'),
    // the doormat, in the light from the door
    lightOnGround(art, 391, 372, 230, 40, 0.5),
    path(trapezium(391, 346, 170, 388, 218, 8), art.linear(['#B98A5E', '#7A5638'])),
    // a plant in its pot
    rect(600, 262, 62, 78, 12, art.linear(['#E9D9C6', '#A98870'], 'h')),
    sprig(631, 266, 96, '#5E9A78', '#35604E'),
  ];
}

function visitor(art) {
  const figure = art.linear([
    [0, '#6A4F62'],
    [0.4, '#3A2C48'],
    [1, '#241D3A'],
  ]);
  const sky = art.linear([
    [0, '#4A5590'],
    [0.4, '#8A6E9E'],
    [0.62, '#E0958C'],
    [0.76, '#F9C08F'],
    [1, '#F9C08F'],
  ]);
  return [
    rect(0, 0, 750, 640, 0, sky),
    // two hills and the way between them
    path('M0 452Q150 400 330 440T750 410V640H0Z', '#8C5F7A'),
    path('M0 506Q200 470 400 500T750 486V640H0Z', '#5A4262'),
    path('M300 640L352 496H398L450 640Z', '#B98A84', { opacity: 0.6 }),
    // the visitor against the evening's light: shoulders and head
    glow(art, 375, 250, 250, '#FFD9A0', 0.6),
    path('M176 640C176 506 236 446 312 424C336 416 340 398 338 372H412C410 398 414 416 438 424C514 446 574 506 574 640Z', figure),
    path('M375 190C430 190 454 230 450 278C446 334 414 382 375 382S304 334 300 278C296 230 320 190 375 190Z', figure),
    // the porch and the light on its edge
    path('M0 0H750V640H690V96Q690 56 650 56H100Q60 56 60 96V640H0Z', art.linear(['#4A332C', '#251817'])),
    path('M60 640V96Q60 56 100 56H650', 'none', { stroke: '#FFC27A', 'stroke-width': 4, opacity: 0.35 }),
    // a shadow behind the page's title
    rect(0, 0, 750, 160, 0, art.linear(fading('#150E12', 0.55))),
  ];
}

export const pictures = {
  'view-entrance': [750, 440, entrance],
  'view-visitor': [750, 640, visitor],
};
