import { useRef, useState } from 'react';
import { View } from 'react-native';
import { SegmentedSwitch } from '#/common/button/SegmentedSwitch';
import { toast } from '#/common/overlay/toast';
import { useFunChange } from '#/core/home/useFunChange';
import type { LoadOptions } from '#/core/loading/useLoad';
import { usePages } from '#/core/loading/usePages';
import { musicKind } from '#/device/musicKinds';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { MusicPlayerBar } from '../MusicPlayerBar';
import { MusicVolumeModal } from '../MusicVolumeModal';
import { SongList } from '../SongList';
import { useStartedHost } from '../useMusicHost';
import { libraries } from './libraries';

/** The page of a Sonos player or an SBK host. */
export default function DefaultMusic() {
  const device = usePageDevice();
  useStartedHost(device);
  return (
    <>
      <Library />
      <MusicPlayerBar device={device} progress="none" />
      <MusicVolumeModal device={device} />
    </>
  );
}

const SYNC_DONE = '2';

function Library() {
  const t = useText();
  const styles = useStyles();
  const device = usePageDevice();
  const { lists, ready, endToast } = libraries[musicKind(device).library ?? 'channel'];
  // A tap on the chosen tab loads it again, too.
  const [{ tab, taps }, setChoice] = useState<{ tab: 0 | 1; taps: number }>({ tab: 0, taps: 0 });
  const waited = useRef<Promise<void>>(undefined);
  const toldEndAt = useRef(-1);

  async function load(pageNo: number, options: LoadOptions) {
    waited.current = waited.current ?? ready?.(device.uuid);
    await waited.current;
    return lists[tab].load(device.uuid, pageNo, options);
  }
  const pages = usePages(load, [device.uuid, tab, taps]);

  function loadMore() {
    if (pages.more || pages.failed || pages.loading) return pages.loadMore();
    if (endToast && toldEndAt.current !== taps) toast(t('music_no_more'));
    toldEndAt.current = taps;
  }

  useFunChange(device.uuid, 'syncstatus', (status) => {
    if (status !== SYNC_DONE) return;
    toast(t('sync_successful'));
    pages.reloadSilently();
  });

  return (
    <View style={styles.library}>
      <SegmentedSwitch
        options={([0, 1] as const).map((value) => ({ value, label: t(lists[value].label) }))}
        value={tab}
        cellWidth={335}
        style={styles.tabs}
        onChange={(chosen) => setChoice({ tab: chosen, taps: taps + 1 })}
      />
      <SongList pages={{ ...pages, loadMore }} />
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({ library: { flex: 1 }, tabs: { marginVertical: size(20) } }));
