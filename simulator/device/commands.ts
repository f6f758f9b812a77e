// Commands that a device has to confirm, such as a new configuration. The app polls for their result.
import type { Simulation } from '../simulation';
import { newId, type Commands, type Device } from '../world';

export const Command = { waiting: 0, done: 1, failed: 2 };

export const manners: readonly NonNullable<Commands['manner']>[] = ['fine', 'slow', 'refuses', 'silent'];

const SLOW_MS = 4000;

export const obeys = ({ online, commands }: Device) => online && commands?.manner !== 'refuses' && commands?.manner !== 'silent';

/** `keys` are the properties that the command sets. `carryOut` runs when the device has taken it. */
export function sendCommand({ world, after, activity }: Simulation, device: Device, keys: string[], carryOut: () => unknown) {
  const id = newId(world);
  const { manner, refusedKey = '', delayMs = activity.echo.delayMs } = device.commands ?? {};
  activity.commands.set(id, Command.waiting);
  if (manner === 'silent') return { id };
  after(manner === 'slow' ? SLOW_MS : delayMs, () => {
    const takes = obeys(device) && !keys.includes(refusedKey);
    if (takes) carryOut();
    activity.commands.set(id, takes ? Command.done : Command.failed);
  });
  return { id };
}
