// Questions and sheets belong to the screen that opened them. This folder can't import the navigation, so each stack registers here.
import { createContext } from 'react';

/** The ids of the open screens, the one on top last. */
type OpenScreens = () => readonly string[];

const stacks = new Map<string | undefined, OpenScreens>();

/** The id of the screen in which a component is rendered, also within that screen's sheets. */
export const ScreenContext = createContext<string | undefined>(undefined);

/** Empty while a window has no stack yet. */
export const openScreens = (window: string | undefined) => stacks.get(window)?.() ?? [];

export function addStack(window: string, screens: OpenScreens) {
  stacks.set(window, screens);
  return () => {
    if (stacks.get(window) === screens) stacks.delete(window);
  };
}
