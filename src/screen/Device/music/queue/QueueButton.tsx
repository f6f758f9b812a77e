import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Text } from 'react-native';
import { Press } from '#/common/button/Press';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { AppIcon } from '#/common/display/AppIcon';
import { BottomModal } from '#/common/overlay/BottomModal';
import { toast } from '#/common/overlay/toast';
import { addListener } from '#/core/events/bus';
import { sleep } from '#/core/format/check';
import { applyWrites } from '#/core/home/control';
import { getDeviceFunValMap } from '#/core/home/values';
import { useSonosAddress } from '#/core/lan/sonosDiscovery';
import { HOST_TIMEOUT } from '#/core/music/hostRequests';
import { useHostPages, type ReadHost } from '#/core/music/useHostAnswer';
import { playModeOf, refusalOf, sourceOf, switchOn } from '#/device/music';
import { musicKind } from '#/device/musicKinds';
import { useText, type TextKey } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { MusicButton } from '../MusicButton';
import { musicControl } from '../musicControl';
import { SongList } from '../SongList';
import type { SongRow } from '../songRow';
import { useMusicInfo } from '../useMusicHost';
import { queues, type Queue, type QueueRow } from './queues';

type Props = {
  device: DeviceRecord;
  color: string;
  /** Said where the source has no queue. Without it, the drawer opens all the same. */
  noQueueTip?: TextKey;
};

/** The button that opens a host's play queue, with its drawer. Nothing for a host whose queue can't be read. */
export function QueueButton(props: Props) {
  const { device } = props;
  const address = useSonosAddress(device.uuid);
  const name = musicKind(device).queue;
  const queue = name && queues[name];
  return queue && (address || !queue.local) ? <KeyWithDrawer {...props} queue={queue} /> : null;
}

/** Holds the drawer's state, so that a drawer which went with the network doesn't open again by itself. */
function KeyWithDrawer({ device, color, noQueueTip, queue }: Props & { queue: Queue }) {
  const t = useText();
  const [{ visible, openings }, setState] = useState({ visible: false, openings: 0 });
  const open = () => {
    const values = getDeviceFunValMap(device.uuid);
    const refusal = refusalOf(device, values);
    if (refusal) return toast(t(refusal));
    if (noQueueTip && queue.sources && !queue.sources.includes(sourceOf(values))) return toast(t(noQueueTip));
    if (queue.wakes) applyWrites(device.uuid, switchOn(values));
    setState({ visible: true, openings: openings + 1 });
  };
  const close = () => setState((state) => ({ ...state, visible: false }));
  return (
    <>
      <MusicButton label={t('playlist')} glyph="music_play_list" width={56} color={color} onPress={open} />
      {openings > 0 ? <QueueDrawer device={device} queue={queue} visible={visible} openings={openings} onClose={close} /> : null}
    </>
  );
}

type DrawerProps = { device: DeviceRecord; queue: Queue; visible: boolean; openings: number; onClose: () => void };

/** Keeps its rows while closed, and loads them again with each opening. */
function QueueDrawer({ device, queue, visible, openings, onClose }: DrawerProps) {
  const t = useText();
  const styles = useStyles();
  const { theme, size } = useTheme();
  const { values, info } = useMusicInfo(device);
  const oneAtATime = useOneAtATime();
  const lastPage = useRef(0);
  async function load(read: ReadHost, page: number) {
    lastPage.current = page;
    return queue.load(device.uuid, read, page);
  }
  const pages = useHostPages(device.uuid, load, [], { firstPage: 0, old: queue.old, fresh: queue.byPlace, strict: true });
  const reload = useEffectEvent(() => {
    if (queue.byPlace) pages.clear();
    void pages.reload();
  });
  useEffect(() => {
    if (openings > 1) reload();
  }, [openings]);

  /** The song may stand further down, or in another queue. If the host doesn't tell, its rows must not stay there to be tapped. */
  const renewOrDrop = useEffectEvent(async () => {
    const isRenewed = await Promise.race([pages.renew(), sleep(HOST_TIMEOUT).then(() => false)]);
    if (isRenewed === false) reload();
  });

  // Another phone may have changed the queue.
  const check = useEffectEvent(() => {
    if (!visible || pages.loading) return;
    const isNew = !!info.id && pages.items.every(({ id }) => id !== info.id);
    if (queue.byPlace && !queue.local && isNew) void (pages.more ? renewOrDrop() : reload());
    // The song may stand in both queues, and a Sonos player tells no ids.
    else if (queue.byPlace || (isNew && (lastPage.current === 0 || !pages.more))) pages.reloadSilently();
  });
  useEffect(() => check(), [info.id, info.title]);
  const follow = useEffectEvent(() => visible && pages.reloadSilently());
  useEffect(() => {
    const reports = addListener(`device_report_${device.uuid}`, (funs) => 'musiclistop' in funs && follow());
    return () => reports.remove();
  }, [device.uuid]);

  async function play(row: SongRow) {
    await row.onPress(pages.items);
    if (queue.closesOnTap) onClose();
  }

  const renderRemove = ({ title, remove }: QueueRow) =>
    remove ? (
      <MusicButton
        label={`${t('delete')}, ${title}`}
        glyph="common_close"
        width={36}
        color={theme.text9}
        onPress={() => oneAtATime(() => remove().then(onClose))}
      />
    ) : null;

  const mode = playModeOf(device, values);
  return (
    <BottomModal name={t('playlist')} visible={visible} contextHeight={queue.tall ? 905 : 605} onClose={onClose}>
      <Press aria-label={t(mode?.text ?? '播放模式')} style={styles.header} onPress={musicControl(device).togglePlayMode}>
        <AppIcon name={mode?.icon ?? 'music_mode_loop'} size={size(48)} color={theme.textDefault} />
        <Text style={styles.mode}>{mode ? t(mode.text) : ''}</Text>
      </Press>
      <SongList compact pages={pages} showsPlaying playingId={info.id} endNote={queue.endNote} onPress={play} renderEnd={renderRemove} />
    </BottomModal>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  header: {
    height: size(100),
    paddingHorizontal: size(40),
    flexDirection: 'row',
    alignItems: 'center',
    gap: size(16),
    borderBottomWidth: size(1),
    borderColor: theme.playListBorder,
  },
  mode: { fontSize: size(30), fontWeight: '500', color: theme.textDefault },
}));
