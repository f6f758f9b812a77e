import { onBack } from '#/platform/back';
import { frontWindow } from './windows';

/** Calls `back` for the phone's back key, and for the browser's, while the window that is in front now is in front. */
export function onWindowBack(back: () => void) {
  const own = frontWindow();
  return onBack(() => {
    const isOurs = frontWindow() === own;
    if (isOurs) back();
    return isOurs;
  });
}
