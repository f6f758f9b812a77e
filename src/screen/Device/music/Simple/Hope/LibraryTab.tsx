import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import type { DeviceRecord } from '#/service/records';
import { HopeFolders, HopeSongs } from './HopeSongs';
import { hopeLists, sheetList } from './lists';
import { useHopeOperations } from './useHopeOperations';

const songTabs = { local: hopeLists.local, favourites: hopeLists.favourites, recent: hopeLists.recent };
const sheetTabs = { collect: sheetList('collect'), build: sheetList('build') };

export type LibraryTabName = keyof typeof songTabs | keyof typeof sheetTabs | 'playLists';

type Props = { name: LibraryTabName; device: DeviceRecord; /** A song's menu can add it to the queue, too. */ queues?: boolean };

const has = <Key extends string>(table: Record<Key, unknown>, name: string): name is Key => name in table;

/** One list of a Hope host's library, in any place that shows several. */
export function LibraryTab({ name, device, queues }: Props) {
  const t = useText();
  const deviceId = device.uuid;
  const { deletePlayList, addToPlayList, addToCurrent } = useHopeOperations(deviceId);

  if (has(songTabs, name))
    return (
      <HopeSongs
        device={device}
        list={songTabs[name]}
        bulk={{ showAddToPlaylist: true }}
        actions={({ id }) => [
          { label: t('add_to_playlist'), run: () => addToPlayList([id]) },
          ...(queues ? [{ label: t('add_to_current'), run: () => addToCurrent([id]) }] : []),
        ]}
      />
    );
  const sheet = has(sheetTabs, name);
  return (
    <HopeFolders
      device={device}
      list={sheet ? sheetTabs[name] : hopeLists.playLists}
      open={({ id, name: title }) => goTo('PlayListDetailScreen', { deviceId, id, title, ...(sheet && { type: 'sheet' }) })}
      actions={sheet ? undefined : ({ id }) => [{ label: t('delete'), danger: true, run: () => deletePlayList(id) }]}
    />
  );
}
