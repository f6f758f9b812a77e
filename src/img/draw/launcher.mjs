// The app's icon and start picture: the logo's mark, centred on 1024 by 1024. `tools/launcher.ts` renders them, for phones take no SVG.
import { Art, circle, group, line, rect } from './kit.mjs';
import { glowingLogoMark, logoMark } from './frame.mjs';

function draw(name, paint) {
  const art = new Art(name, 1024, 1024);
  return [name, art.add(paint(art)).svg()];
}

const background = (art) => rect(0, 0, 1024, 1024, 0, art.linear(['#26272B', '#101010']));
const centred = (scale, ...shapes) => group({ transform: `translate(512 512) scale(${scale}) translate(-54 -63)` }, shapes);

/** The mark in one colour: its hands and the light that they hold. */
const monochrome = [line('M22 36L54 94L86 36', '#FFFFFF', 17), circle(54, 44, 11.5, '#FFFFFF')];

export const all = () =>
  Object.fromEntries([
    draw('icon', (art) => [background(art), centred(7.6, glowingLogoMark(art))]),
    // Android cuts its own shape out of the middle two thirds.
    draw('icon-foreground', (art) => centred(5, glowingLogoMark(art))),
    draw('icon-monochrome', () => centred(5, monochrome)),
    // Without the glow: Expo's resizing darkens what is half transparent.
    draw('splash', (art) => centred(7.6, logoMark(art))),
  ]);
