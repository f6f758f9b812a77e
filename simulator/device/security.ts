import { membersOf, written, type Behaviour, type Step } from './behaviour';

/** The time to leave the house. */
export const ARMING_MS = 30_000;
/** The time to silence an alarm before it sounds. */
export const ENTRY_MS = 15_000;
export const Status = { off: 0, arming: 1, armed: 2 };
export const AT_HOME = 1;

const time = (toArm: number, toSound = 0) => JSON.stringify({ defence: Math.ceil(toArm / 1000), alarm: Math.ceil(toSound / 1000) });

export const security: Behaviour = (device, write, ms): Step => {
  const { status, type } = membersOf(written(device, write).status);
  const ordered = write?.funNo === 'status';
  if (status !== Status.arming) {
    const silenced = ordered && status === Status.off && { alarm: JSON.stringify({ level: 0, deviceId: '' }) };
    const alarming = !silenced && membersOf(written(device, write).alarm).level;
    const toSound = write?.funNo === 'alarm' ? ENTRY_MS : (device.inner.toSound ?? 0) - ms;
    if (alarming && toSound > 0) return { values: { time: time(0, toSound) }, inner: { toSound }, again: toSound };
    return { values: { time: time(0), ...silenced }, inner: {} };
  }
  const armingMs = type === AT_HOME ? 0 : ARMING_MS;
  const left = ordered ? armingMs : (device.inner.left ?? 0) - ms;
  if (left <= 0) return { values: { status: JSON.stringify({ status: Status.armed, type }), time: time(0) }, inner: {} };
  return { values: { time: time(left) }, inner: { left }, again: left };
};
