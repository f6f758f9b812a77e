import type { Permission } from './permission';

export async function isAllowed(name: Permission) {
  if (name === 'phoneState') return true;
  // Not every browser knows these names.
  const known = await navigator.permissions?.query({ name }).catch(() => undefined);
  return known?.state === 'granted';
}

/** A browser asks when the device is opened. Having none is no refusal: a code can still come from a picture. */
export async function askSystem(name: Permission) {
  try {
    const stream = await navigator.mediaDevices.getUserMedia(name === 'camera' ? { video: true } : { audio: true });
    for (const track of stream.getTracks()) track.stop();
    return true;
  } catch (error) {
    return (error as Error).name !== 'NotAllowedError';
  }
}
