// What was switched off from the strip, for as long as it can be taken back. It outlives the strip, but not the home.
import { emitMsg } from '#/core/events/bus';
import { changeCategoryFun } from '#/core/home/control';
import { onHomeSwitch } from '#/core/account/session';
import { useBusValue } from '#/core/events/useBusValue';
import type { SwitchedOff } from './chips';

const WAY_BACK_MS = 10_000;

let lists: SwitchedOff = {};
const timers = new Map<string, ReturnType<typeof setTimeout>>();

export const getSwitchedOff = () => lists;
export const useSwitchedOff = () => useBusValue(['switched_off_refresh'], getSwitchedOff);

function change(next: SwitchedOff) {
  lists = next;
  emitMsg('switched_off_refresh');
}

export function forgetSwitchedOff(cid: string) {
  clearTimeout(timers.get(cid));
  const { [cid]: _forgotten, ...rest } = lists;
  if (timers.delete(cid)) change(rest);
}

export function switchCategory(cid: string, devices: readonly string[], on: boolean) {
  forgetSwitchedOff(cid);
  if (!on) {
    timers.set(
      cid,
      setTimeout(() => forgetSwitchedOff(cid), WAY_BACK_MS),
    );
    change({ ...lists, [cid]: devices });
  }
  changeCategoryFun(cid, devices, on);
}

onHomeSwitch(() => Object.keys(lists).forEach(forgetSwitchedOff));
