import { json, setting } from '#/core/storage/setting';

/** What was searched for on a host, by device id. */
export const musicHistory = setting((deviceId: string) => `searchHistory-${deviceId}`, json<string[]>([]));
