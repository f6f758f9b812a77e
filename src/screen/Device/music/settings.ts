import { json, loginSetting } from '#/core/storage/setting';

/** What was searched for on a host, by device id. */
export const musicHistory = loginSetting((deviceId: string) => `searchHistory-${deviceId}`, json<string[]>([]));
export const { use: useMusicHistory } = musicHistory;
