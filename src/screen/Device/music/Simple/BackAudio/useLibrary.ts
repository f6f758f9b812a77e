import { useEffect, useState } from 'react';
import { checkParseJson } from '#/core/format/check';
import { sendLargeCommand } from '#/core/music/hostRequests';
import { useHostPages } from '#/core/music/useHostAnswer';
import { toastFailure } from '../../library/change';
import { groups, groupsOf, hasMore, listOf, readTopLists, type Place } from './requests';

/** Older hosts answer by the older path. */
export const oldPath = { old: true, strict: true };

export const playOnBack = (deviceId: string, command: object) =>
  toastFailure(sendLargeCommand(deviceId, 'musicselect', command), 'combined_play_failed');

export function useLibraryList(deviceId: string, place: Place) {
  const list = listOf(place.type);
  return useHostPages(
    deviceId,
    async (read, page) => {
      if (!list) return [];
      const answer = checkParseJson(await read(list.request(place, page)));
      return { items: list.read(answer), more: !!list.pageSize && hasMore(answer, page, list.pageSize) };
    },
    [place],
    { ...oldPath, shows: place.type === 'favoriteSong' ? 'songs' : undefined },
  );
}

export const useLibraryGroups = (deviceId: string, name: keyof typeof groups) =>
  useHostPages(
    deviceId,
    async (read) => ({ items: groupsOf(name).read(checkParseJson(await read(groupsOf(name).request))), more: false }),
    [name],
    oldPath,
  );

export const useTopLists = (deviceId: string) =>
  useHostPages(deviceId, async (read) => ({ items: readTopLists(await read({ type: 'top' })), more: false }), [], oldPath);

/** Runs something after so many ms, unless the screen has closed. For hosts that confirm nothing and need a moment. */
export function useLater() {
  const [timers] = useState(() => new Set<ReturnType<typeof setTimeout>>());
  useEffect(() => () => timers.forEach(clearTimeout), [timers]);
  return (ms: number, run: () => unknown) => void timers.add(setTimeout(run, ms));
}
