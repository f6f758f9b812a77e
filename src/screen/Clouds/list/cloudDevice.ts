import type { CloudDevice } from '#/service/cloud';

/** Undefined when the cloud doesn't know. */
export function statusOf(online: CloudDevice['online']) {
  if (online === undefined || online === -1) return undefined;
  return online ? 'online' : 'offline';
}

/** What a tap opens. A hub's children are registered under its inner id, so the hub comes first. */
export function destinationOf({ canSplit, deviceId, homeDeviceId, pageType }: Partial<CloudDevice>) {
  if (canSplit && deviceId) return { to: 'children', deviceId } as const;
  if (homeDeviceId && pageType) return { to: 'page', deviceId: homeDeviceId } as const;
  return { to: 'form' } as const;
}
