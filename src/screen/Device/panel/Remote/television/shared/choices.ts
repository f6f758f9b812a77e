// What can be set on a TV. Each value is what the function takes.
import type { TextKey } from '#/locales/text';

type Mode = { value: string; /** As a command. */ label: TextKey; /** As a state, where that is called differently. */ state?: TextKey };

export const ledModes: readonly Mode[] = [
  { value: 'Off', label: 'device_off', state: 'close' },
  { value: 'SimpleResponse', label: 'device_on', state: 'open' },
];

export const savingModes: readonly Mode[] = [
  { value: 'off', label: 'close' },
  { value: 'low', label: 'gear_low' },
  { value: 'high', label: 'gear_high' },
];
