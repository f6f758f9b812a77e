import type { Distinct } from '#/navigation/names';
import type { RouteRow, StackName } from '#/navigation/row';
import * as areas from './areas';
import * as deviceSettings from './deviceSettings';

export type Tables = typeof areas & typeof deviceSettings;

type Table = Record<string, RouteRow>;

const rowsOf = (tables: Record<string, Table>) => Object.values(tables).flatMap((table) => Object.entries(table));

// A type error here names a route that two areas declare.
const rows = [
  ...rowsOf(areas satisfies Distinct<typeof areas, Tables>),
  ...rowsOf(deviceSettings satisfies Distinct<typeof deviceSettings, Tables>).map(([name, row]): [string, RouteRow] => [
    name,
    { stacks: ['main', 'config'], ...row },
  ]),
];

const rowsIn = (stack: StackName) => rows.filter(([, { stacks = ['main'] }]) => stacks.includes(stack));

/** Whether a link or the browser's address may open this route of the stack. */
export const isLinkable = (routes: Table, name: string) => Object.hasOwn(routes, name) && !routes[name]?.noLink;

export const allRoutes: Table = Object.fromEntries(rows);

/** What the stack of a signed-in user has above the tab bar. */
export const mainRoutes: Table = Object.fromEntries(rowsIn('main'));

/** The stack while nobody is signed in. */
export const loginRoutes: Table = Object.fromEntries(rowsIn('login'));

/** The stack of the second window, which sets up one widget or one device. */
export const configRoutes: Table = Object.fromEntries(rowsIn('config').map(([name, row]) => [name, { ...row, ...row.inConfig }]));
