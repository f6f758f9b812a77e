import type { ComponentType } from 'react';
import type { RouteName } from './names';
import type { Params } from './row';

export type Screen = ComponentType<{ params: Params }>;
type Load = () => Promise<{ default: (props: never) => unknown }>;

let loaders: Partial<Record<string, Load>> = {};
const loaded = new Map<string, Screen>();

/** A name that is no route is a type error. */
export function registerScreens<Name extends string>(screens: { [Key in Name]: Key extends RouteName ? Load : never }) {
  loaders = screens;
}

export const hasScreen = (name: string) => Object.hasOwn(loaders, name);

export const loadedScreen = (name: string) => loaded.get(name);

/** Fetches the screen's code. A failure isn't kept: the next call tries again. */
export async function loadScreen(name: string) {
  const screen = (await loaders[name]?.())?.default as Screen | undefined;
  if (screen) loaded.set(name, screen);
  return screen;
}
