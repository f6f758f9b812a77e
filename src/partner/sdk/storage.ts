import { loginSetting, optionalText } from '#/core/storage/setting';
import { tryParseJson } from './values';

export const StorageEnum = {
  RgbColorDisc: 'rgb_color_disc',
  TempColorDisc: 'temp_color_disc',
  MusicSearchHistory: 'music_search_history',
} as const;

type Prefix = (typeof StorageEnum)[keyof typeof StorageEnum];

/** What one account has searched for is not for the next one. */
const item = loginSetting((prefix: Prefix, id: string) => `${prefix}_${id}`, optionalText());

/** A missing item or invalid JSON yields the fallback. */
export const getStorage = (prefix: Prefix, id: string, callback: (value: unknown) => void, fallback: unknown = '') =>
  callback(tryParseJson(item.get(prefix, id)) ?? fallback);

/** Both resolve with whether the write succeeded. */
export const setStorage = async (prefix: Prefix, id: string, text: string) => item.set(prefix, id, text);
export const removeStorage = async (prefix: Prefix, id: string) => item.remove(prefix, id);
