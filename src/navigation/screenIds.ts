import type { NavigationState } from '@react-navigation/native';
import { isTab, tabNames } from './tabs';

const contents = new WeakMap<object, number>();
let count = 0;

/** Identifies an open screen. A screen that is opened anew with other parameters gets a new id; a tab always keeps its own. */
export function screenId({ name, key, params }: { name: string; key: string; params?: object }) {
  if (isTab(name) || !params) return isTab(name) ? name : key;
  if (!contents.has(params)) contents.set(params, ++count);
  return `${key} ${contents.get(params)}`;
}

/** The ids of a stack's open screens, the one on top last. */
export const openIds = (stack: NavigationState | undefined) =>
  (stack?.routes ?? []).flatMap((route) => {
    if (route.name !== 'TabStack') return screenId(route);
    // The tab bar has no state until it is drawn.
    const tab = String(route.state?.routes[route.state.index ?? 0]?.name ?? Object(route.params).screen ?? tabNames[0]);
    return [...tabNames.filter((other) => other !== tab), tab];
  });
