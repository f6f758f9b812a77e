import { useState } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import type { PictureName } from '#/img/picture';
import { useLeave } from '#/navigation/useLeave';
import { useTheme } from '#/theme/theme';
import { useScreenScale } from '#/theme/useScreenScale';
import { SongList } from '../SongList';
import { useMusicInfo } from '../useMusicHost';
import { useRouteHost } from '../useRouteHost';
import { CoverBand, CoverBar, type Favourite } from './Cover';
import { useHostRows, type HostList } from './HostRows';
import { LibraryPage } from './LibraryPage';
import { PlayAll } from './PlayAll';

type Props = Pick<HostList, 'load' | 'marks' | 'shows'> & {
  deviceId: string;
  title?: string;
  cover?: string;
  /** Stands in for a missing cover. */
  picture?: PictureName;
  /** Whether the whole list is a favourite, where it can be one. */
  favourite?: Favourite;
  /** The user's own list can be empty, and has no button to play it all. */
  isOwn?: boolean;
};

/** The songs of a sheet, singer, album or station under their cover, which scrolls away. */
export function SongPage({ deviceId, title = '', cover, picture, load, marks, shows, favourite, isOwn }: Props) {
  const { size } = useTheme();
  const { top } = useScreenScale();
  const device = useRouteHost(deviceId);
  const leave = useLeave();
  const { info } = useMusicInfo(device);
  const [total, setTotal] = useState(0);
  const [collapsed, setCollapsed] = useState(false);
  const scrolled = useSharedValue(0);
  const pages = useHostRows(
    deviceId,
    async (...asked) => {
      const page = await load(...asked);
      setTotal('total' in page ? page.total : 0);
      return page;
    },
    shows,
  );
  const above = (
    <>
      <CoverBand title={title} cover={cover} picture={picture} scrolled={scrolled} />
      {isOwn ? null : <PlayAll rows={pages.items} total={total} />}
    </>
  );
  return (
    <LibraryPage device={device}>
      <SongList
        pages={pages}
        playingId={marks && info[marks]}
        onEmpty={isOwn ? leave : undefined}
        above={above}
        onScroll={({ nativeEvent: { contentOffset } }) => {
          scrolled.set(contentOffset.y);
          setCollapsed(contentOffset.y > size(400) - top);
        }}
      />
      <CoverBar title={title} favourite={favourite} scrolled={scrolled} collapsed={collapsed} />
    </LibraryPage>
  );
}
