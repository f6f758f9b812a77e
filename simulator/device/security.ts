import { membersOf, written, type Behaviour, type Step } from './behaviour';

/** The time to leave the house. */
export const ARMING_MS = 30_000;
const Status = { off: 0, arming: 1, armed: 2 };
const AT_HOME = 1;

const time = (ms: number) => JSON.stringify({ defence: Math.ceil(ms / 1000), alarm: 0 });

export const security: Behaviour = (device, write, ms): Step => {
  const { status, type } = membersOf(written(device, write).status);
  const ordered = write?.funNo === 'status';
  if (status !== Status.arming) {
    const silenced = ordered && status === Status.off && { alarm: JSON.stringify({ level: 0, deviceId: '' }) };
    return { values: { time: time(0), ...silenced }, inner: {} };
  }
  const left = ordered ? (type === AT_HOME ? 0 : ARMING_MS) : (device.inner.left ?? 0) - ms;
  if (left <= 0) return { values: { status: JSON.stringify({ status: Status.armed, type }), time: time(0) }, inner: {} };
  return { values: { time: time(left) }, inner: { left }, again: left };
};
