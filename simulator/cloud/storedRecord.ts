import { stateOf } from '../state';
import type { Device } from '../world';
import type { Context } from './context';
import { deviceOf, managedHome } from './things';

type ForDevice = { deviceId: unknown };

/**
 * A record that a family keeps for each device, with the handlers of operations that only read it or set its fields.
 * `service/presence.ts` uses both.
 */
export function storedRecord<Stored extends object>(create: (device: Device) => Stored) {
  const of = stateOf(create);
  return {
    of,
    read: ({ deviceId }: ForDevice, { home }: Context) => of(deviceOf(home, deviceId)),
    /** Only an administrator may. */
    set:
      <Fields extends ForDevice>(change: (fields: Fields, stored: Stored) => Partial<Stored>) =>
      (fields: Fields, context: Context) => {
        const stored = of(deviceOf(managedHome(context), fields.deviceId));
        Object.assign(stored, change(fields, stored));
      },
  };
}
