import type { Permission } from './permission';
import { phone } from './simulated/phone.web';

/** What the operator has decided, or "ask" where it is left to the browser. */
const decision = (name: Permission) => phone?.state[name] ?? 'ask';

export async function hasPermission(name: Permission) {
  if (decision(name) !== 'ask') return decision(name) === 'granted';
  if (name === 'phoneState') return true;
  // Not every browser knows these names.
  const known = await navigator.permissions?.query({ name }).catch(() => undefined);
  return known?.state === 'granted';
}

/** A browser asks when the device is opened. Having none is no refusal: a code can still come from a picture. */
export async function requestPermission(name: Permission) {
  if (decision(name) !== 'ask') return decision(name) === 'granted';
  try {
    const stream = await navigator.mediaDevices.getUserMedia(name === 'camera' ? { video: true } : { audio: true });
    for (const track of stream.getTracks()) track.stop();
    return true;
  } catch (error) {
    return (error as Error).name !== 'NotAllowedError';
  }
}
