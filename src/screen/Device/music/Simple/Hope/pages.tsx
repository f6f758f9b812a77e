// The pages of a Hope host's library: each is a list with the player's bar below it.
import { useState } from 'react';
import { useText } from '#/locales/text';
import { goTo, type ParamsOf } from '#/navigation/goTo';
import { useRouteHost } from '../../useRouteHost';
import { HostPage } from '../HostPage';
import { SearchHeader } from '../../SearchHeader';
import { HopeFolders, HopeSongs } from './HopeSongs';
import { hopeLists, playListSongs, rankSongs, searchList } from './lists';
import { LibraryTab } from './LibraryTab';

import { useHopeOperations } from './useHopeOperations';

export function HopeCollectList({ params: { deviceId } }: { params: ParamsOf<'HopeCollectList'> }) {
  const t = useText();
  const device = useRouteHost(deviceId);
  const { addToCurrent } = useHopeOperations(deviceId);
  return (
    <HostPage family="hope" device={device} title={t('music_my_fav')}>
      <HopeSongs
        device={device}
        list={hopeLists.favourites}
        bulk={{ showAddToCurrent: true }}
        actions={({ id }) => [{ label: t('add_to_current'), run: () => addToCurrent([id]) }]}
      />
    </HostPage>
  );
}

export function HopePlayList({ params: { deviceId, headerTitle, sheetName } }: { params: ParamsOf<'HopePlayList'> }) {
  const device = useRouteHost(deviceId);
  return (
    <HostPage family="hope" device={device} title={headerTitle}>
      <LibraryTab device={device} name={sheetName === 'build' ? 'build' : 'collect'} />
    </HostPage>
  );
}

export function HopeSearchScreen({ params: { deviceId } }: { params: ParamsOf<'HopeSearchScreen'> }) {
  const t = useText();
  const device = useRouteHost(deviceId);
  const { addToPlayList, addToCurrent } = useHopeOperations(deviceId);
  const [keywords, setKeywords] = useState('');
  return (
    <HostPage family="hope" device={device} customHeader={<SearchHeader placeholder={t('search_music1')} onSearch={setKeywords} />}>
      <HopeSongs
        device={device}
        list={searchList(keywords)}
        bulk={{ showAddToCurrent: true }}
        actions={({ id }) => [
          { label: t('add_to_playlist'), run: () => addToPlayList([id]) },
          { label: t('add_to_current'), run: () => addToCurrent([id]) },
        ]}
      />
    </HostPage>
  );
}

export function PlayListDetailScreen({ params: { deviceId, id, title, type } }: { params: ParamsOf<'PlayListDetailScreen'> }) {
  const t = useText();
  const device = useRouteHost(deviceId);
  const { addToPlayList, addToCurrent, deleteSong } = useHopeOperations(deviceId);
  const isOwnList = type !== 'sheet';

  return (
    <HostPage family="hope" device={device} title={title}>
      <HopeSongs
        device={device}
        list={playListSongs(id, !isOwnList)}
        bulk={isOwnList ? { showDelete: true, showAddToPlaylist: true, playListId: id } : { showAddToCurrent: true }}
        actions={(song) => [
          ...(isOwnList ? [{ label: t('add_to_playlist'), run: () => addToPlayList([song.id]) }] : []),
          { label: t('add_to_current'), run: () => addToCurrent([song.id]) },
          ...(isOwnList ? [{ label: t('delete'), danger: true, run: () => deleteSong(song.id, id) }] : []),
        ]}
      />
    </HostPage>
  );
}

export function HopeQQLocalSong({ params: { deviceId } }: { params: ParamsOf<'HopeQQLocalSong'> }) {
  const t = useText();
  const device = useRouteHost(deviceId);
  return (
    <HostPage family="hope" device={device} title={t('本地歌曲')}>
      <LibraryTab device={device} name="local" />
    </HostPage>
  );
}

export function HopeQQRankList({ params: { deviceId, title } }: { params: ParamsOf<'HopeQQRankList'> }) {
  const t = useText();
  const device = useRouteHost(deviceId);
  return (
    <HostPage family="hope" device={device} title={title || t('榜单列表')}>
      <HopeFolders
        device={device}
        list={hopeLists.charts}
        open={({ id, name }) => goTo('HopeQQListDetailSong', { deviceId, title: name, listType: 'rank', id })}
      />
    </HostPage>
  );
}

export function HopeQQRadioList({ params: { deviceId, title } }: { params: ParamsOf<'HopeQQRadioList'> }) {
  const t = useText();
  const device = useRouteHost(deviceId);
  return (
    <HostPage family="hope" device={device} title={title || t('电台列表')}>
      <HopeFolders
        device={device}
        list={hopeLists.radios}
        open={({ id, name }) => goTo('HopeQQListDetailSong', { deviceId, title: name, listType: 'radio', id })}
      />
    </HostPage>
  );
}

export function HopeQQListDetailSong({ params: { deviceId, id, title, listType } }: { params: ParamsOf<'HopeQQListDetailSong'> }) {
  const t = useText();
  const device = useRouteHost(deviceId);
  const { addToCurrent } = useHopeOperations(deviceId);
  return (
    <HostPage family="hope" device={device} title={title || t('歌曲列表')}>
      <HopeSongs
        device={device}
        list={rankSongs(listType === 'radio' ? 'radio' : 'rank', id)}
        actions={(song) => [{ label: t('add_to_current'), run: () => addToCurrent([song.id]) }]}
      />
    </HostPage>
  );
}
