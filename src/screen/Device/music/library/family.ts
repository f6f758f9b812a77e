import type { GlyphName } from '#/common/display/AppIcon';
import type { Song } from '#/device/musicInfo';
import type { TextKey } from '#/locales/text';
import type { SongRow } from '../songRow';

/** The list in which a song stands. Hosts get both with a play command or a change of the list. */
export type SongsFrom<Kind> = { kind: Kind; id?: string | number };

/** An area of a library, such as its singers: a button on the host's panel and above its search. */
export type Area = { glyph: GlyphName; label: TextKey; open: (deviceId: string, title: string) => void };

/** What differs between the hosts that play from a music service's library. */
export type Family<SongsKind, FolderKind> = {
  areas: readonly Area[];
  /** A song that plays when pressed, with its menu. It has no cover. */
  songRow: (deviceId: string, song: Song, from: SongsFrom<SongsKind>) => SongRow;
  /** A song's cover, for a card. */
  coverOf: (song: Song) => string;
  /** A sheet, singer, album or station that opens its songs when pressed. */
  folderRow: (deviceId: string, folder: Song, kind: FolderKind) => SongRow;
};
