// On a phone both root components can run in one process. Dialogs and navigation go to the window in front.
import { createContext } from 'react';

/** From back to front. */
let windows: readonly string[] = [];

/** The id of the window in which a component is rendered. */
export const WindowContext = createContext('');

export const frontWindow = () => windows.at(-1);

/** A new window opens in front. The returned function removes it. */
export function addWindow(id: string) {
  windows = [...windows, id];
  return () => void (windows = windows.filter((other) => other !== id));
}

/** The phone doesn't say which window it shows, so a touch or an incoming link has to. */
export function bringToFront(id: string) {
  if (windows.includes(id)) windows = [...windows.filter((other) => other !== id), id];
}
