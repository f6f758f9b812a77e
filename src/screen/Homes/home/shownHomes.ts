import { matches } from '#/core/format/matches';
import type { HomeListEntry } from '#/service/home';

/** The homes whose name contains the search text, the current one first. */
export function shownHomes(homes: readonly HomeListEntry[], currentId: string, search: string) {
  const found = homes.filter(({ homeName }) => matches(homeName, search));
  const current = found.find(({ homeId }) => homeId === currentId);
  return current ? [current, ...found.filter((home) => home !== current)] : found;
}
