import { onBack } from '#/platform/back';
import { frontWindow } from './windows';

/** Calls `back` for the back key of the phone or the browser, as long as the window that is in front now stays in front. */
export function onWindowBack(back: () => void) {
  const own = frontWindow();
  return onBack(() => {
    const isOurs = frontWindow() === own;
    if (isOurs) back();
    return isOurs;
  });
}
