import { applyWrites } from '#/core/home/control';
import { select } from '#/device/musicSelect';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import type { DeviceRecord } from '#/service/records';
import { PlayAllBar } from '../../PlayAllBar';
import type { RowAction } from '../../RowMenu';
import { SongList } from '../../SongList';
import type { Choosing, SongRow } from '../../songRow';
import { HopeConfig, type MusicListItem } from './HopeConfig';
import type { HopeList } from './lists';
import { useHopePages } from './useHopePages';

/** What can be done with several songs at once. */
export type BulkOffers = { showDelete?: boolean; showAddToPlaylist?: boolean; showAddToCurrent?: boolean; playListId?: string | number };

type Props = {
  device: DeviceRecord;
  list: HopeList;
  /** The entries of a song's menu. */
  actions?: (song: MusicListItem) => readonly RowAction<unknown>[];
  bulk?: BulkOffers;
  choosing?: Choosing<MusicListItem>;
};

/** Songs of a Hope host. A tap plays one. */
export function HopeSongs({ device, list, actions, bulk, choosing }: Props) {
  const t = useText();
  const pages = useHopePages(device.uuid, list);
  const play = ({ id }: MusicListItem) => applyWrites(device.uuid, select(HopeConfig.playMusic(id)));
  const rows = pages.items.map((song): SongRow => ({
    id: String(song.id),
    title: song.name,
    subtitle: song.artist,
    onPress: () => (choosing ? choosing.choose(song) : play(song)),
    actions: actions && (() => actions(song)),
  }));
  const [first] = pages.items;
  return (
    <>
      {first && !choosing ? (
        <PlayAllBar
          count={rows.length}
          onPlay={() => play(first)}
          onEdit={bulk && (() => goTo('MusicBulkOperations', { deviceId: device.uuid, data: pages.items, ...bulk }))}
        />
      ) : null}
      <SongList endNote pages={{ ...pages, items: rows }} chosenId={choosing?.chosen} emptyText={t(list.empty)} />
    </>
  );
}

type FolderProps = Pick<Props, 'device' | 'list' | 'actions'> & { open: (folder: MusicListItem) => void };

/** Play lists, charts or radio lists of a Hope host. A tap opens one. */
export function HopeFolders({ device, list, actions, open }: FolderProps) {
  const t = useText();
  const pages = useHopePages(device.uuid, list);
  const rows = pages.items.map((folder): SongRow => ({
    id: String(folder.id),
    title: folder.name,
    opens: true,
    onPress: () => open(folder),
    actions: actions && (() => actions(folder)),
  }));
  return <SongList endNote pages={{ ...pages, items: rows }} emptyText={t(list.empty)} />;
}
