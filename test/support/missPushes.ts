import { expect } from './fixture';
import type { Operator } from './operator';

/** Cuts the phone's line to the service while `meanwhile` runs, and waits until it is back. */
export async function missPushes(home: Operator, meanwhile?: () => Promise<unknown>) {
  const phones = async () => (await home.channel()).cloud.phones;
  await home.channel({ cloud: false });
  await expect.poll(phones).toEqual([]);
  await meanwhile?.();
  await home.channel({ cloud: true });
  // A phone that is looked at again doesn't wait for its next try.
  for (const foreground of [false, true]) await home.phone({ foreground });
  await expect.poll(phones).not.toEqual([]);
}
