import { bringToFront } from '#/common/overlay/windows';
import { getToken } from '#/core/account/session';
import { addListener } from '#/core/events/bus';
import { onIncomingLink } from '#/platform/links';

/** A launch can bring the same link twice, or a tapped notification on top of it. */
const BURST_MS = 1000;

/**
 * Follows the window's `pageUrl`, the links that the phone passes on and those of `jumpScreen`, until the returned function is called.
 * While nobody is signed in, the newest link waits. Each is followed once, also when somebody else signs in later.
 */
export function followLinks(windowId: string, pageUrl?: string) {
  let next: { link: string; keepHome: boolean } | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function onLink(link: string, keepHome = false) {
    // The phone opens a link in the main window, also while the second one is open.
    bringToFront(windowId);
    next = { link, keepHome };
    openNext();
  }

  function openNext() {
    clearTimeout(timer);
    timer = undefined;
    if (!next || !getToken()) return;
    const { link, keepHome } = next;
    const thisTimer = (timer = setTimeout(() => {
      const isCurrent = () => timer === thisTimer;
      import('./routeLink')
        .then(({ routeLink }) => routeLink(link, keepHome, isCurrent))
        // The link itself isn't logged: its query may hold a secret.
        .catch((error: unknown) => console.warn('jumpScreen error', error))
        .finally(() => isCurrent() && (next = undefined));
    }, BURST_MS));
  }

  if (pageUrl) onLink(pageUrl);
  const ends = [
    addListener('open_link', ({ link, keepHome }) => onLink(link, keepHome)).remove,
    addListener('token_refresh', openNext).remove,
    onIncomingLink(onLink),
  ];
  return () => {
    ends.forEach((end) => end());
    clearTimeout(timer);
    timer = undefined;
  };
}
