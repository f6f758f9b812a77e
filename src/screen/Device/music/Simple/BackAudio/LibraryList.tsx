import { PagedList } from '#/common/list/PagedList';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { CommonListLoading } from '#/common/page/CommonListLoading';
import { LoadFailed } from '#/common/page/LoadFailed';
import type { DeviceRecord } from '#/service/records';
import { makeStyles } from '#/theme/theme';
import { SongList } from '../../SongList';
import type { SongRow } from '../../songRow';
import { openPlace } from './openPlace';
import { groupsOf, listOf, type Entry, type groups, type Place } from './requests';
import { Tile, TileGroups } from './Tiles';
import { playOnBack, useLibraryGroups, useLibraryList } from './useLibrary';

/** The rows of entries that each open or play something. */
export const rowsOf = (entries: readonly Entry[], press: (entry: Entry) => unknown) =>
  entries.map((entry): SongRow => ({ ...entry, opens: !!entry.opens, onPress: () => press(entry) }));

/** Any list of the library. */
export function LibraryList({ device, place }: { device: DeviceRecord; place: Place }) {
  const styles = useStyles();
  const pages = useLibraryList(device.uuid, place);
  const { play, tiles } = listOf(place.type) ?? {};

  function press({ opens, song }: Entry) {
    if (opens) return openPlace(device.uuid, opens);
    const listed = pages.items.map((each) => each.song);
    return play && playOnBack(device.uuid, play(song, listed, place));
  }
  if (!tiles) return <SongList endNote pages={{ ...pages, items: rowsOf(pages.items, press) }} />;
  return (
    <PagedList
      pages={pages}
      data={pages.items}
      numColumns={3}
      empty={<CommonEmptyView type="music" />}
      contentContainerStyle={styles.tiles}
      renderItem={({ item }) => <Tile entry={item} onPress={() => void press(item)} />}
    />
  );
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

const useStyles = makeStyles((_, size) => ({ tiles: { paddingHorizontal: size(28), paddingTop: size(20) } }));
