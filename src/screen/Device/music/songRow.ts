import { checkParseJson } from '#/core/format/check';
import { list, table } from '#/core/request/readers';
import type { Song } from '#/device/musicInfo';

/** A song, sheet or station in any list. It brings its own action, so a tap can never be taken for another list's. */
export type SongRow = {
  id?: string;
  title: string;
  subtitle: string;
  dimmed?: boolean;
  /** Its picture's address. With an empty one the row shows the default picture, without it none. */
  cover?: string;
  /** It opens another list, and shows an arrow. */
  opens?: boolean;
  onPress: () => unknown;
};

const readSongs = list(table((field) => field));

/** The records of a list in a host's answer, which may be a JSON text. Anything else counts as an empty list. */
export const songsIn = (value: unknown): Song[] => readSongs(checkParseJson<unknown>(value)) ?? [];
