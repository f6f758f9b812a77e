import type { Distinct } from '#/navigation/routeTypes';
import type { RouteRow, StackName } from '#/navigation/row';
import * as areas from './areas';
import * as deviceSettings from './deviceSettings';

export type Tables = typeof areas & typeof deviceSettings;

type Table = Record<string, RouteRow>;

/** All there are, in whatever stacks. */
export const allRoutes: Table = {};
const byStack: Record<StackName, Table> = { main: {}, tabs: {}, login: {}, config: {} };

function join(tables: Record<string, Table>, usual: readonly StackName[]) {
  for (const table of Object.values(tables))
    for (const [name, row] of Object.entries(table)) {
      allRoutes[name] = row;
      for (const stack of row.stacks ?? usual) byStack[stack][name] = stack === 'config' ? { ...row, ...row.inConfig } : row;
    }
}

// A type error here names a route that two areas declare.
join(areas satisfies Distinct<typeof areas, Tables>, ['main']);
join(deviceSettings satisfies Distinct<typeof deviceSettings, Tables>, ['main', 'config']);

/** Whether a link or the browser's address may open this route of the stack. */
export const isLinkable = (routes: Table, name: string) => Object.hasOwn(routes, name) && !routes[name]?.noLink;

export const {
  /** What the stack of a signed-in user has above the tab bar. */
  main: mainRoutes,
  /** The stack while nobody is signed in. */
  login: loginRoutes,
  /** The stack of the second window, which sets up one widget or one device. */
  config: configRoutes,
} = byStack;
