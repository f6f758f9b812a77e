import { Art, rect, circ, line, g } from './kit.mjs';
import { mark, unlit } from './frame.mjs';
// The app's icon and start picture: the logo's mark, centred on 1024 by 1024. `tools/launcher.ts` renders them, for phones take no SVG.
const draw = (name, fn) => { const a = new Art(name, 1024, 1024); fn(a); return [name, a.svg()]; };
const centred = (scale, ...shapes) => g({ transform: `translate(512 512) scale(${scale}) translate(-54 -63)` }, shapes);
const evening = a => rect(0, 0, 1024, 1024, 0, a.lin(['#26272B', '#101010']));
export const all = () => Object.fromEntries([
  draw('icon', a => a.add(evening(a), centred(7.6, mark(a)))),
  // Android cuts its own shape out of the middle two thirds.
  draw('icon-foreground', a => a.add(centred(5, mark(a)))),
  draw('icon-monochrome', a => a.add(centred(5, line('M22 36L54 94L86 36', '#FFFFFF', 17), circ(54, 44, 11.5, '#FFFFFF')))),
  // Without the glow: Expo's resizing darkens what is half transparent.
  draw('splash', a => a.add(centred(7.6, unlit(a)))),
]);
