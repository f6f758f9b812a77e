import { addListener } from '#/core/events/bus';
import { openRoute } from '#/navigation/goTo';
import { isTab } from '#/navigation/tabs';
import { onIncomingLink } from '#/platform/links';
import { mainRoutes } from './routes';

/**
 * Opens the route that a link names, `scheme://Route?name=text`: the window's `pageUrl`, what the phone hands over and the app's own.
 * Of several within a second only the last counts.
 */
export function followLinks(pageUrl?: string) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  function follow(link: string) {
    clearTimeout(timer);
    timer = setTimeout(() => {
      const [name = '', query] = link.split('//')[1]?.split('?') ?? [];
      if (isTab(name) || Object.hasOwn(mainRoutes, name)) openRoute(name, Object.fromEntries(new URLSearchParams(query)));
    }, 1000);
  }
  if (pageUrl) follow(pageUrl);
  const ends = [addListener('open_link', follow).remove, onIncomingLink(follow), () => clearTimeout(timer)];
  return () => ends.forEach((end) => end());
}
