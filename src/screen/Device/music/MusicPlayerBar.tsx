import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Press } from '#/common/button/Press';
import { sourceOf } from '#/device/music';
import { musicKind } from '#/device/musicKinds';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';
import { MusicButton } from './MusicButton';
import { musicControl } from './musicControl';
import { PlayRing } from './PlayRing';
import { QueueButton } from './queue/QueueButton';
import { TurningCover } from './Turning';
import { useMusicInfo } from './useMusicHost';
import { useReportedPosition } from './usePlayback';

/** The foot of a host's pages: what it plays, and the way to its now-playing page and its queue. */
export function MusicPlayerBar({ device, progress = 'line' }: { device: DeviceRecord; progress?: 'line' | 'ring' | 'none' }) {
  const t = useText();
  const styles = useStyles();
  const { theme } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const { values, info, plays, moves } = useMusicInfo(device);
  return (
    <View style={styles.bar}>
      <View style={[styles.row, { marginBottom: bottom }]}>
        <Press
          role="link"
          activeOpacity={1}
          style={styles.song}
          onPress={() => goTo(musicKind(device).detail(sourceOf(values)), { deviceId: device.uuid })}
        >
          <TurningCover uri={info.imgItem} diameter={60} turns={moves} />
          <View style={styles.words}>
            <Text numberOfLines={1} style={styles.title}>
              {info.title}
            </Text>
            {info.singer === t('none_song') ? null : (
              <Text numberOfLines={1} style={styles.singer}>
                {info.singer}
              </Text>
            )}
          </View>
        </Press>
        <View>
          {progress === 'ring' ? <PlayRing device={device} plays={plays} /> : null}
          <MusicButton
            label={t(plays ? 'pause' : 'play')}
            picture={plays ? 'deviceunit/pause' : 'deviceunit/playing'}
            width={60}
            onPress={musicControl(device).togglePlay}
          />
        </View>
        <QueueButton device={device} color={theme.textDefault} noQueueTip="playlists_tip" />
      </View>
      {progress === 'line' ? <ProgressLine device={device} /> : null}
    </View>
  );
}

function ProgressLine({ device }: { device: DeviceRecord }) {
  const styles = useStyles();
  const { reported, duration } = useReportedPosition(device);
  const percent = duration > 0 ? Math.min(100, Math.floor((reported / duration) * 100)) : 0;
  return (
    <View style={styles.track}>
      <View style={[styles.played, { width: `${percent}%` }]} />
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  bar: { backgroundColor: theme.playerBgColor, boxShadow: theme.cardShadow },
  row: { height: size(100), paddingRight: size(20), flexDirection: 'row', alignItems: 'center' },
  song: { flex: 1, alignSelf: 'stretch', paddingLeft: size(36), flexDirection: 'row', alignItems: 'center', gap: size(20) },
  words: { flex: 1, gap: size(2) },
  title: { fontSize: size(30), fontWeight: '500', color: theme.textDefault },
  singer: { fontSize: size(22), color: theme.text9 },
  track: { height: size(2), backgroundColor: theme.progressRest },
  played: { height: '100%', backgroundColor: theme.logo },
}));
