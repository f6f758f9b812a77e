import { onBack } from '#/platform/back';
import { frontWindow } from './windows';

/** Calls `back` for the back key of the phone or the browser, as long as the window that is in front now stays in front. */
export function onWindowBack(back: () => void) {
  const windowId = frontWindow();
  return onBack(() => {
    const isOurs = frontWindow() === windowId;
    if (isOurs) back();
    return isOurs;
  });
}
