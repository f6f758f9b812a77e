import { isOn, type Behaviour, type Step } from './behaviour';

export const RELOCK_MS = 8000;

/** An opened lock falls shut again. */
export const lock: Behaviour = ({ inner, door }, write, ms): Step => {
  if (write && !['status', 'lock_state'].includes(write.funNo)) write = undefined;
  if (!write && inner.openFor === undefined) return { values: {} };
  const openedFor = isOn(write?.funVal) && !door?.jammed ? RELOCK_MS : 0;
  const openFor = write ? openedFor : (inner.openFor ?? 0) - ms;
  if (openFor <= 0) return { values: { status: 'false', lock_state: 'false' }, inner: {} };
  return { values: { status: 'true' }, inner: { openFor }, again: openFor };
};
