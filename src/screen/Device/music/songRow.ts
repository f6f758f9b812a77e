import { checkParseJson } from '#/core/format/check';
import { noPages } from '#/core/loading/pager';
import { list, table } from '#/core/request/readers';
import type { Song } from '#/device/musicInfo';
import type { PictureName } from '#/img/picture';
import type { RowAction } from './RowMenu';

/** A song, sheet or station in any list. It brings its own action, so a tap can never be taken for another list's. */
export type SongRow = {
  id?: string;
  title: string;
  subtitle?: string;
  dimmed?: boolean;
  /** Its picture's address. With an empty one the row shows `picture` or the default one, without it none. */
  cover?: string;
  picture?: PictureName;
  /** A person's picture is round. */
  round?: boolean;
  /** What it is, where folders and songs stand in one list. */
  glyph?: 'folder' | 'song';
  /** It opens another list, and shows an arrow. */
  opens?: boolean;
  /** The host's own record. */
  song?: Song;
  /** The command that plays it, where that is short enough to be kept by a scene. */
  command?: object;
  /** `listed` is what the list shows by now: some hosts take it as their queue. */
  onPress: (listed?: readonly SongRow[]) => unknown;
  /** The menu at its end. */
  actions?: () => readonly RowAction<unknown>[];
};

/** The pages of a list that is known from the start. */
export const allOf = <Row>(items: readonly Row[]) => ({ ...noPages, items, loading: false, reload: async () => {}, loadMore: () => {} });

/** For a list from which one entry is chosen instead of played. */
export type Choosing<Entry> = { chosen?: string; choose: (entry: Entry) => void };

const readSongs = list(table((field) => field));

/** The records of a list in a host's answer, which may be a JSON text. Anything else counts as an empty list. */
export const songsIn = (value: unknown): Song[] => readSongs(checkParseJson<unknown>(value)) ?? [];
