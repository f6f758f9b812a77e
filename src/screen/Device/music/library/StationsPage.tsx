import { useEffect, useRef } from 'react';
import { Text } from 'react-native';
import { Press } from '#/common/button/Press';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { AppIcon } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import { PagedList } from '#/common/list/PagedList';
import { SwipeRow } from '#/common/list/SwipeRow';
import { systemAlert } from '#/common/overlay/confirm';
import { Loading } from '#/common/overlay/Loading';
import { toast } from '#/common/overlay/toast';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { useFunChange } from '#/core/home/useFunChange';
import type { Page } from '#/core/loading/pager';
import type { ReadHost } from '#/core/music/useHostAnswer';
import { useText } from '#/locales/text';
import { useHeader } from '#/navigation/useHeader';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { useMusicInfo } from '../useMusicHost';
import { useRouteHost } from '../useRouteHost';
import { useHostRows } from './HostRows';
import { LibraryPage } from './LibraryPage';

export type Station = {
  id: string;
  /** The large text, and the one at the row's end. */
  text: string;
  note: string;
  /** What the host says as the song while it plays. */
  playing: string;
  play: () => unknown;
  /** Resolves once the list can be loaded again, or to false if the station stayed. */
  remove: () => unknown;
};

type Props = {
  deviceId: string;
  /** The first page is 1. */
  load: (read: ReadHost, page: number) => Promise<Page<Station>>;
  /** Resolves to false if the search has not begun. */
  scan: () => Promise<unknown>;
  /** The value of `fm` with which a search ends, and how long the page waits for it. */
  scanned: number;
  timeout: number;
  /** Also tells of a search that was not started here. */
  tellsAll?: true;
};

/** Shows the overlay until the search has ended, or has taken too long. */
function useScan({ deviceId, scan, scanned, timeout, tellsAll }: Props, reload: () => unknown) {
  const t = useText();
  const end = useRef<() => void>(undefined);
  useEffect(() => () => end.current?.(), []);
  useFunChange(deviceId, 'fm', (value) => {
    if (value === '' || Number(value) !== scanned) return;
    void reload();
    if (tellsAll || end.current) toast(t('search_success'), 'center');
    end.current?.();
  });
  return async function start() {
    end.current?.();
    const overlay = Loading.show();
    const timer = setTimeout(() => overlay.close(), timeout);
    end.current = () => {
      clearTimeout(timer);
      overlay.close();
      end.current = undefined;
    };
    toast(t('searching'), 'center');
    if ((await scan()) === false) end.current?.();
  };
}

/** The stations that a host's tuner has stored. */
export function StationsPage(props: Props) {
  const { deviceId, load } = props;
  const t = useText();
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  const device = useRouteHost(deviceId);
  const { info } = useMusicInfo(device);
  const oneAtATime = useOneAtATime();
  const pages = useHostRows(deviceId, load);
  const scan = useScan(props, pages.reloadSilently);
  useHeader({ onRight: () => void scan() });

  async function remove(station: Station) {
    if (!(await systemAlert({ content: t('confirm_delete'), okText: t('ok1'), danger: true }))) return;
    if ((await station.remove()) !== false) pages.reloadSilently();
  }

  function renderRow({ item }: { item: Station }) {
    const plays = !!item.playing && item.playing === info.title;
    return (
      <SwipeRow name={item.text} right={[{ text: t('delete'), type: 'delete', onPress: () => oneAtATime(() => remove(item)) }]}>
        <Press role="listitem" aria-current={plays} style={styles.row} onPress={() => oneAtATime(async () => item.play())}>
          {plays ? (
            <AppIcon name="music_fm" size={size(48)} color={theme.onAir} />
          ) : (
            <CommonImage name="music/radio_dark" style={styles.radio} />
          )}
          <Text numberOfLines={1} style={styles.text}>
            {item.text}
          </Text>
          <Text numberOfLines={1} style={[styles.note, plays && styles.playing]}>
            {item.note}
          </Text>
        </Press>
      </SwipeRow>
    );
  }

  return (
    <LibraryPage device={device}>
      <PagedList
        pages={pages}
        data={pages.items}
        renderItem={renderRow}
        keyExtractor={({ id }) => id}
        empty={<CommonEmptyView type="music" title={t('暂无电台')} />}
      />
    </LibraryPage>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  row: { height: size(100), marginHorizontal: size(28), flexDirection: 'row', alignItems: 'center', gap: size(20) },
  radio: { width: size(48), height: size(48), borderRadius: size(20) },
  text: { flexShrink: 0, maxWidth: size(400), fontSize: size(34), color: theme.textDefault },
  note: { flex: 1, textAlign: 'right', fontSize: size(28), color: theme.text9 },
  playing: { color: theme.textDefault },
}));
