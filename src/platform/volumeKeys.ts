import { bridge } from './bridges';
import { onNativeEvent } from './nativeEvents';

let listeners = 0;

/** Takes the phone's volume keys from the system until the returned function is called. */
export function onVolumeKey(callback: (direction: 1 | -1) => void) {
  if (++listeners === 1) bridge('VolumeKeyBridge')?.capture?.(true);
  const stop = onNativeEvent('volumeKey', ({ key }) => (key === 'up' || key === 'down') && callback(key === 'up' ? 1 : -1));
  return () => {
    stop();
    if (--listeners === 0) bridge('VolumeKeyBridge')?.capture?.(false);
  };
}
