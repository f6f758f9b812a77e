import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { CommonListLoading } from '#/common/page/CommonListLoading';
import { LoadFailed } from '#/common/page/LoadFailed';
import type { DeviceRecord } from '#/service/records';
import { SheetGrid } from '../../library/SheetGrid';
import { SongList } from '../../SongList';
import type { Choosing, SongRow } from '../../songRow';
import { openPlace } from './openPlace';
import { groupsOf, listOf, type Entry, type groups, type Place } from './requests';
import { TileGroups } from './Tiles';
import { playOnBack, useLibraryGroups, useLibraryList } from './useLibrary';

/** The rows of entries that each open or play something. */
export const rowsOf = (entries: readonly Entry[], press: (entry: Entry) => unknown, round = false) =>
  entries.map((entry): SongRow => ({ ...entry, round, opens: !!entry.opens, onPress: () => press(entry) }));

/** Any list of the library. */
export function LibraryList({ device, place, choosing }: { device: DeviceRecord; place: Place; choosing?: Choosing<Entry> }) {
  const pages = useLibraryList(device.uuid, place);
  const { play, tiles, round } = listOf(place.type) ?? {};

  function press(entry: Entry) {
    const { opens, song } = entry;
    if (choosing) return choosing.choose(entry);
    if (opens) return openPlace(device.uuid, opens);
    const listed = pages.items.map((each) => each.song);
    return play && playOnBack(device.uuid, play(song, listed, place));
  }
  if (!tiles) return <SongList endNote chosenId={choosing?.chosen} pages={{ ...pages, items: rowsOf(pages.items, press, round) }} />;
  return <SheetGrid pages={{ ...pages, items: rowsOf(pages.items, press) }} />;
}

/** Tiles or chips under headings, which are answered at once. */
export function LibraryGroups({ device, name }: { device: DeviceRecord; name: keyof typeof groups }) {
  const { items, loading, failed, reload } = useLibraryGroups(device.uuid, name);
  const { play } = groupsOf(name);
  if (loading) return <CommonListLoading />;
  if (failed) return <LoadFailed retry={() => void reload()} />;
  if (items.every(({ entries }) => entries.length === 0)) return <CommonEmptyView type="music" />;
  return (
    <TileGroups
      groups={items}
      onPress={({ opens, song }) => (opens ? openPlace(device.uuid, opens) : play && void playOnBack(device.uuid, play(song)))}
    />
  );
}
