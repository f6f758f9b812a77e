import type { ComponentType } from 'react';
import type { Params, RouteRow } from './row';

export type Screen = ComponentType<{ params: Params }>;

let rows: Record<string, RouteRow> = {};
const loaded = new Map<string, Screen>();

export function registerRoutes(all: typeof rows) {
  rows = all;
}

export const isForAdmins = (name: string) => !!rows[name]?.forAdmins;

export const loadedScreen = (name: string) => loaded.get(name);

/** Fetches the screen's code. A failure isn't kept: the next call tries again. */
export async function loadScreen(name: string) {
  const screen = (await rows[name]?.screen?.())?.default as Screen | undefined;
  if (screen) loaded.set(name, screen);
  return screen;
}
