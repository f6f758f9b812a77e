import { addListener } from '#/core/bus';
import { openRoute } from '#/navigation/goTo';
import { isTab, mainRoutes } from '#/navigation/routes';

/** Opens the route that a link names, `scheme://Route?name=text`. Of several within a second only the last counts. */
export function followLinks() {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const { remove } = addListener('open_link', (link) => {
    clearTimeout(timer);
    timer = setTimeout(() => {
      const [name = '', query] = link.split('//')[1]?.split('?') ?? [];
      if (isTab(name) || Object.hasOwn(mainRoutes, name)) openRoute(name, Object.fromEntries(new URLSearchParams(query)));
    }, 1000);
  });
  return () => {
    clearTimeout(timer);
    remove();
  };
}
