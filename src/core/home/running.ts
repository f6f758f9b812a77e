import { useState } from 'react';
import { CategoryEnum, switchedCategories } from '#/service/kinds';
import type { DeviceRecord } from '#/service/records';
import { checkTrueOrFalse } from '../format/check';
import { useBusValue } from '../events/useBusValue';
import { getDeviceList } from './devices';
import { isUnreachable } from './unreachable';
import { getDeviceFunValMap, type FunValMap } from './values';

/** By category, the ids of the running devices in the order in which they started. */
export type RunningDevices = Readonly<Record<string, readonly string[]>>;

const counted = [CategoryEnum.music, CategoryEnum.movie, ...switchedCategories];

export const checkDeviceStat = (categoryId: string | undefined) => counted.includes(categoryId ?? '');

export function isRunning({ categoryId, pageType, forbidStatStatus }: Partial<DeviceRecord>, values: FunValMap) {
  if (forbidStatStatus) return false;
  const plays = ['true', '1', 'playing'].includes(values.playstatus ?? '');
  if (categoryId === CategoryEnum.music) return plays && (values.switch === undefined || checkTrueOrFalse(values.switch));
  if (categoryId === CategoryEnum.movie) return plays && !!pageType?.includes('player');
  // Some air conditioners number their states, with 0 for off: one that saves energy runs, too.
  return checkDeviceStat(categoryId) && (values.switch === 'true' || Number(values.switch) > 0);
}

/**
 * Returns a function that lists the running devices of the home or one room, as far as the phone can know them. Unchanged lists keep their
 * identity between calls.
 */
export function createRunningList() {
  let last: RunningDevices = {};
  return (roomId?: string | number) => {
    const running = new Map(roomId === undefined ? counted.map((id) => [id, new Set<string>()]) : []);
    for (const device of getDeviceList()) {
      if (!device.categoryId || (roomId !== undefined && device.roomId !== String(roomId))) continue;
      if (roomId !== undefined && !running.has(device.categoryId)) running.set(device.categoryId, new Set());
      if (isRunning(device, getDeviceFunValMap(device.uuid)) && !isUnreachable(device.uuid))
        running.get(device.categoryId)?.add(device.uuid);
    }
    const lists = [...running].map(([categoryId, ids]) => {
      const before = last[categoryId];
      const still = before?.filter((id) => ids.has(id)) ?? [];
      const isSame = before?.length === ids.size && still.length === ids.size;
      return [categoryId, isSame ? before : [...new Set([...still, ...ids])]] as const;
    });
    if (lists.length !== Object.keys(last).length || lists.some(([id, ids]) => ids !== last[id])) last = Object.fromEntries(lists);
    return last;
  };
}

function useCount(roomId?: string | number) {
  const [count] = useState(createRunningList);
  return useBusValue(['devices_refresh', 'device_fun_vals_refresh', 'cut_off_change', 'ws_reg_change'], () => count(roomId));
}

export const useDeviceCategoryFunValStat = () => useCount();

/** Has a list for each category in the room. */
export const useRoomDeviceCategoryStat = (roomId: string | number | undefined) => useCount(roomId ?? '');
