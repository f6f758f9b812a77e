import { funEntries, type FunKey } from '#/service/funKey';
import type { FunValues } from '#/service/records';
import type { Announcements } from '../announce';
import { note, type Cause } from '../history/journal';
import { hasQuirk } from '../quirks';
import { asReported, asTaken } from '../quirks/device';
import type { Simulation } from '../simulation';
import { deviceIn, now, type Device, type Home } from '../world';
import { funOf, type Write } from './behaviour';
import { simulatedKind } from './family';
import { membersIn } from './wirelessGroups';

type Caused = Write & { cause: Cause };

/** A device has new values, and says so. */
export function report(simulation: Simulation, home: Home, device: Device, funs: FunValues, write?: Caused) {
  const { announce, journal, world } = simulation;
  note(journal, now(world), device, funs, write);
  Object.assign(device.values, funs);
  if (Object.keys(funs).length > 0)
    announce(home.homeId, 'deviceFunChange', { deviceId: device.deviceId, funs: asReported(simulation, device, funs) });
}

function advance(simulation: Simulation, home: Home, device: Device, write?: Caused, waited?: number) {
  const { moving, echo } = simulation.activity;
  const before = moving.get(device.deviceId);
  before?.cancel();
  moving.delete(device.deviceId);
  if (!home.devices.includes(device)) return;

  const ms = waited ?? (before ? (now(simulation.world) - before.since) * echo.speed : 0);
  const { values = {}, inner = device.inner, again, endless } = simulatedKind(device.pageType).behaviour?.(device, write, ms) ?? {};
  device.inner = inner;
  if (again !== undefined) {
    const cancel = simulation.after(again / echo.speed, () => advance(simulation, home, device, undefined, again));
    moving.set(device.deviceId, { since: now(simulation.world), cancel, endless });
  }
  // The written function is always answered, the others only when they have changed.
  const changed = funEntries(values).filter(([key, value]) => funOf(device, key) && (key === write?.funNo || value !== device.values[key]));
  report(simulation, home, device, { ...(write && { [write.funNo]: write.funVal }), ...Object.fromEntries(changed) }, write);
}

/** A device that changes with time says where it is now. */
export const reportProgress = (simulation: Simulation, home: Home, device: Device) => advance(simulation, home, device);

export type Direct = ReturnType<typeof directly>;

/** Works a device at once, without the cloud's delay. It is handed to the families' files: importing this one would be a circle. */
export const directly = (simulation: Simulation, home: Home, device: Device) => ({
  write: (write: Write) => advance(simulation, home, device, { ...write, cause: ['App', 'App'] }),
  report: (funs: FunValues) => report(simulation, home, device, funs),
  reportProgress: () => advance(simulation, home, device),
});

/** A number beyond the function's range stops at its end. */
function withinRange(device: Device, { funNo, funVal }: Write) {
  const { minVal, maxVal } = funOf(device, funNo) ?? {};
  if (typeof minVal === 'number' && Number(funVal) < minVal) return String(minVal);
  return typeof maxVal === 'number' && Number(funVal) > maxVal ? String(maxVal) : funVal;
}

/**
 * Sends a value to a device. Writes arrive after the echo's delay, in the order in which they left.
 * A refusal goes to `onRefusal`, or else to all phones of the home. The device's log names the `cause`.
 */
export function control(
  simulation: Simulation,
  home: Home,
  deviceId: string,
  funNo: FunKey,
  funVal: string,
  onRefusal = (refusal: Announcements['app_control_cb']) => simulation.announce(home.homeId, 'app_control_cb', refusal),
  cause: Cause = ['App', 'App'],
) {
  const { echo, writes } = simulation.activity;
  const fated = echo.next.findIndex((each) => (each.deviceId ?? deviceId) === deviceId);
  const [fate] = fated < 0 ? [] : echo.next.splice(fated, 1);
  const refuse = (errorMsg: string) => onRefusal({ code: '1', errorMsg });

  writes.push(() => {
    const device = deviceIn(home, deviceId);
    if (!device) return refuse('This device does not exist.');
    if (!device.online) return refuse(`${device.name} is offline.`);
    const lacksIt = !funOf(device, funNo) && hasQuirk(simulation, 'refusesUnknown');
    if (lacksIt || funOf(device, funNo)?.canControl === false) return refuse(`${device.name} cannot do this.`);
    if (fate?.errorMsg) return refuse(fate.errorMsg);
    const taken = asTaken(simulation, device, { funNo, funVal });
    advance(simulation, home, device, { funNo, funVal: fate?.value ?? withinRange(device, taken), cause });
    const parts = simulatedKind(device.pageType).passesWritesOn ? home.devices.filter(({ parentId }) => parentId === deviceId) : [];
    for (const each of [...parts, ...membersIn(home, device)].filter((part) => funOf(part, funNo)))
      control(simulation, home, each.deviceId, funNo, funVal, onRefusal, cause);
  });
  simulation.after(echo.delayMs, () => writes.shift()?.());
}
