import { useOneAtATime } from '#/common/button/useOneAtATime';
import { invalidate } from '#/core/events/changes';
import { useHostAnswer, type HostQuery } from '#/core/music/useHostAnswer';
import { toastResult } from './change';
import type { Favourite } from './Cover';

type Options<T> = {
  /** The host's favourites, or undefined for a list that can't be one. */
  question?: HostQuery<T>;
  isOn: (favourites: T) => boolean;
  change: (on: boolean) => Promise<boolean>;
};

const nothing = { request: {}, parse: () => undefined };

/** The heart of a whole list. There is none until the host has told its favourites, because a tap could not know what to change. */
export function useFavourite<T>(deviceId: string, { question, isOn, change }: Options<T>): Favourite | undefined {
  const favourites = useHostAnswer<T | undefined>(deviceId, question ?? nothing, !!question);
  const oneAtATime = useOneAtATime();
  if (!question || (favourites.data === undefined && !favourites.failed)) return undefined;
  const on = favourites.data !== undefined && isOn(favourites.data);
  return { on, toggle: () => oneAtATime(async () => (await toastResult(change(!on))) && invalidate('playLists')) };
}
