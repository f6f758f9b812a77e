import { emitMsg } from '#/core/events/bus';
import { useBusValue } from '#/core/events/useBusValue';
import { paintStatusBar, paintWindow } from '#/platform/systemBars';
import palette from './palette.json';

export type Scheme = keyof typeof palette;

let current: Scheme = 'dark';

/** For code outside components. Components use `useTheme`, which also knows pages that are dark in both themes. */
export const getScheme = () => current;

export const useScheme = () => useBusValue(['theme_changed'], getScheme);

/** How many pages in front keep the status bar white. It is two while one opens another. */
let whitening = 0;

function paintBar() {
  const scheme = whitening > 0 ? 'dark' : current;
  paintStatusBar(scheme, palette[scheme].background);
}

export function setScheme(scheme: Scheme) {
  const before = current;
  current = scheme;
  paintWindow(scheme, palette[scheme].background);
  paintBar();
  if (scheme !== before) emitMsg('theme_changed');
}

/** In the light theme, too, until the returned function is called. */
export function whitenStatusBar() {
  whitening++;
  paintBar();
  return () => {
    whitening--;
    paintBar();
  };
}
