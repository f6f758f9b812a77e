// What was switched off from the strip, for as long as it can be taken back. It outlives the strip, but not the home.
import { requestLocalValues } from '#/core/channel/local';
import { addListener, emitMsg } from '#/core/events/bus';
import { changeCategoryFun } from '#/core/home/control';
import { getDeviceCacheByDeviceId } from '#/core/home/devices';
import { isRunning } from '#/core/home/running';
import { getDeviceFunValMap } from '#/core/home/values';
import { onHomeSwitch } from '#/core/account/session';
import { useBusValue } from '#/core/events/useBusValue';
import type { SwitchedOff } from './chips';

const WAY_BACK_MS = 10_000;
/** By then slow devices have gone out, too. */
const SETTLED_MS = 6000;

let lists: SwitchedOff = {};
/** What stops each list's timer and listeners. */
const ends = new Map<string, () => void>();

export const getSwitchedOff = () => lists;
export const useSwitchedOff = () => useBusValue(['switched_off_refresh'], getSwitchedOff);

function change(next: SwitchedOff) {
  lists = next;
  emitMsg('switched_off_refresh');
}

export function forgetSwitchedOff(cid: string) {
  ends.get(cid)?.();
  const { [cid]: _forgotten, ...rest } = lists;
  if (ends.delete(cid)) change(rest);
}

const runs = (uuid: string) => isRunning(getDeviceCacheByDeviceId(uuid) ?? {}, getDeviceFunValMap(uuid));

export function switchCategory(cid: string, devices: readonly string[], on: boolean) {
  forgetSwitchedOff(cid);
  if (!on) {
    const timer = setTimeout(() => forgetSwitchedOff(cid), WAY_BACK_MS);
    // The local host tells no refusal, but says that the device is still on.
    let asked = false;
    const question = setTimeout(() => {
      asked = requestLocalValues() || asked;
      // It may have said so already.
      if (asked && devices.some(runs)) forgetSwitchedOff(cid);
    }, SETTLED_MS);
    // A device that has refused still runs. The next tap then has to switch it off, and not the others on again.
    const listeners = devices.map((uuid) =>
      addListener(`device_fun_val_refresh_${uuid}`, (change) => {
        if ((change?.takenBack || asked) && runs(uuid)) forgetSwitchedOff(cid);
      }),
    );
    // It may have reported that it runs before it refuses, and then nothing is taken back. After a refusal all values are loaded.
    listeners.push(addListener('control_refused', () => void (asked = true)));
    ends.set(cid, () => {
      clearTimeout(timer);
      clearTimeout(question);
      for (const listener of listeners) listener.remove();
    });
    change({ ...lists, [cid]: devices });
  }
  changeCategoryFun(cid, devices, on);
}

onHomeSwitch(() => Object.keys(lists).forEach(forgetSwitchedOff));
