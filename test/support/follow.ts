import type { Page } from '@playwright/test';
import type * as goTo from '#/navigation/goTo';
import { contentsOf } from '../../tools/web';

type Bundle = { __r: (id: number) => typeof goTo };

let idOfGoTo: number | undefined;

/** The bundler's number for the module, which stands at the end of its code. */
function findGoTo() {
  return Number(/\},(\d+),\[[^\]]*\]\);\s*$/.exec(contentsOf('everyday').start['src/navigation/goTo.ts']!)![1]);
}

/** Closes what is open in the running app, and opens a route such as `DeviceSetting?deviceId=1`. A new start would take longer. */
export async function follow(page: Page, route: string) {
  idOfGoTo ??= findGoTo();
  const [name = '', query] = route.split('?');
  const params = Object.fromEntries(new URLSearchParams(query));
  await page.evaluate(
    ([id, name, params]) => {
      const { goBackToFirst, openAnew } = (window as unknown as Bundle).__r(id);
      goBackToFirst();
      openAnew(name, params);
    },
    [idOfGoTo, name, query === undefined ? undefined : params] as const,
  );
  // The address changes once the screen is drawn.
  await page.waitForFunction(
    ([path, params]) => location.pathname === path && Object.entries(params).every(([key, value]) => history.state.params?.[key] === value),
    [`/phone/${name}`, params] as const,
  );
}
