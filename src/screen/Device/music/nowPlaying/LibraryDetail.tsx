import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { Press } from '#/common/button/Press';
import { HeaderRightButton } from '#/common/page/HeaderButtons';
import { applyWrites } from '#/core/home/control';
import { useHostAnswer, type HostQuery } from '#/core/music/useHostAnswer';
import { checkHasFun } from '#/device/funs';
import type { LyricLine } from '#/device/lyrics';
import { reportedSeconds } from '#/device/musicInfo';
import { musicKind } from '#/device/musicKinds';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { QueueButton } from '../queue/QueueButton';
import { useMusicInfo, useStartedHost } from '../useMusicHost';
import { useRouteHost } from '../useRouteHost';
import { nowPlayingFamilies } from './families';
import { FavouriteButton } from './FavouriteButton';
import { Lyrics } from './Lyrics';
import { MusicColumn } from './MusicColumn';
import { NowPlayingPage } from './NowPlayingPage';
import { PartyButton } from './PartyButton';
import { Playback } from './Playback';
import { PlayerAction } from './PlayerAction';
import { SharedProgress } from './Progress';
import { SongWords } from './SongWords';
import { Turntable } from './Turntable';

const noLyrics: HostQuery<LyricLine[]> = { request: {}, parse: () => [] };

/** The now-playing page of a host that plays from a music service's library. */
export default function LibraryDetail({ params: { deviceId } }: { params: { deviceId: string } }) {
  const t = useText();
  const styles = useStyles();
  const { theme } = useTheme(colors);
  const device = useRouteHost(deviceId);
  useStartedHost(device);
  const { values, info, moves } = useMusicInfo(device);
  const family = nowPlayingFamilies[musicKind(device).song] ?? {};
  const { start, restart } = family;
  useEffect(() => {
    if (start) applyWrites(deviceId, start, { silent: true });
  }, [deviceId, start]);
  const { id, duration } = info;
  const reported = reportedSeconds(device, values, duration);
  const last = useRef({ id, duration, reported });
  useEffect(() => {
    const before = last.current;
    last.current = { id, duration, reported };
    const isUnmoved = before.duration === duration && before.reported === reported;
    if (restart && before.id && before.id !== id && isUnmoved) applyWrites(deviceId, restart, { silent: true });
  }, [deviceId, restart, id, duration, reported]);
  const lyrics = useHostAnswer(deviceId, family.lyrics?.(info) ?? noLyrics, !!family.lyrics && !!info.id);
  const [showsLyrics, setShowsLyrics] = useState(false);

  const record = <Turntable cover={info.imgItem} plays={moves} />;
  const stage = showsLyrics ? (
    <Lyrics lines={lyrics.data ?? []} loading={lyrics.loading} onClose={() => setShowsLyrics(false)} />
  ) : family.lyrics ? (
    <Press aria-label={t('lyrics')} aria-expanded={false} activeOpacity={1} style={styles.record} onPress={() => setShowsLyrics(true)}>
      {record}
    </Press>
  ) : (
    record
  );
  const settings = family.hasSoundSettings ? (
    <HeaderRightButton
      text={t('setting')}
      iconName="common_setting_new"
      color={theme.onCover}
      onPress={() => goTo('VoiceSetting', { deviceId })}
    />
  ) : null;
  return (
    <NowPlayingPage
      cover={info.imgItem}
      title={family.namesHost ? (device.name ?? '') : info.title}
      subtitle={family.namesHost ? undefined : info.singer}
      online={family.namesHost && device.online !== false}
      headerRight={settings}
    >
      <Playback device={device}>
        <MusicColumn stage={stage}>
          {family.namesHost && !showsLyrics ? <SongWords title={info.title} singer={info.singer} /> : null}
          <View style={styles.row}>
            {family.party && checkHasFun(device, 'chsameplay') ? <PartyButton deviceId={deviceId} party={family.party} /> : null}
            {family.favourite ? <FavouriteButton device={device} favourite={family.favourite} /> : null}
            <View style={styles.end}>
              <QueueButton device={device} color={theme.onCover} noQueueTip={family.noQueueTip} />
            </View>
          </View>
          <SharedProgress />
          <PlayerAction device={device} />
        </MusicColumn>
      </Playback>
    </NowPlayingPage>
  );
}

const useStyles = makeStyles((_, size) => ({
  record: { flex: 1 },
  row: { minHeight: size(88), flexDirection: 'row', alignItems: 'center', gap: size(40) },
  end: { marginLeft: 'auto' },
}));
