import { bringToFront } from '#/common/ask/windows';
import { addListener } from '#/core/events/bus';
import { onIncomingLink } from '#/platform/links';

/** A launch can bring the same link twice, or a tapped notification on top of it. */
const BURST_MS = 1000;

/** Follows the window's `pageUrl`, the links that the phone hands over and those of `jumpScreen`, until the returned function is called. */
export function followLinks(windowId: string, pageUrl?: string) {
  let timer: ReturnType<typeof setTimeout> | undefined;

  function follow(link: string, keepHome = false) {
    // The phone opens a link in the main window, also while the second one is open.
    bringToFront(windowId);
    clearTimeout(timer);
    const own = (timer = setTimeout(() => {
      import('./routeLink')
        .then(({ routeLink }) => routeLink(link, keepHome, () => timer === own))
        // The link itself isn't logged: its query may hold a secret.
        .catch((error: unknown) => console.warn('jumpScreen error', error));
    }, BURST_MS));
  }

  if (pageUrl) follow(pageUrl);
  const ends = [addListener('open_link', ({ link, keepHome }) => follow(link, keepHome)).remove, onIncomingLink(follow)];
  return () => {
    ends.forEach((end) => end());
    clearTimeout(timer);
    timer = undefined;
  };
}
