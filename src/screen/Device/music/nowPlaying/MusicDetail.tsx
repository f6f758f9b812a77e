import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { useFun } from '#/core/home/useFun';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { QueueButton } from '../queue/QueueButton';
import { useFunPicker } from '../useFunPicker';
import { useMusicInfo, useStartedHost } from '../useMusicHost';
import { useRouteHost } from '../useRouteHost';
import { MusicColumn } from './MusicColumn';
import { NowPlayingPage } from './NowPlayingPage';
import { PlayerAction } from './PlayerAction';
import { Progress } from './Progress';
import { Turntable } from './Turntable';

/** The now-playing page of a Sonos player or an SBK host. */
export default function MusicDetail({ params: { deviceId } }: { params: ParamsOf<'MusicDetail'> }) {
  const t = useText();
  const device = useRouteHost(deviceId, true);
  const { info, moves } = useMusicInfo(device);
  useStartedHost(device);
  return (
    <NowPlayingPage cover={info.imgItem} title={info.title} subtitle={info.singer === t('none_song') ? undefined : info.singer}>
      <MusicColumn stage={<Turntable cover={info.imgItem} plays={moves} />}>
        <SourceRow device={device} />
        <Progress device={device} />
        <PlayerAction device={device} />
      </MusicColumn>
    </NowPlayingPage>
  );
}

const channels = { 1: '1', 2: '2' };

function SourceRow({ device }: { device: DeviceRecord }) {
  const t = useText();
  const styles = useStyles();
  const { theme } = useTheme(colors);
  const joined = useFun(device, 'chsameplay').on;
  const channel = useFunPicker(device, 'chselect', t('select_channel'), channels);
  const shownChannel = channel.value === '1' ? '1' : '2';
  const source = useFunPicker(device, 'source', t('select_source'));
  return (
    <View style={styles.row}>
      <View style={styles.start}>
        {channel.present && !joined ? (
          <Choice label={t('select_channel')} value={shownChannel} onPress={() => void channel.pickFrom(shownChannel)} />
        ) : null}
      </View>
      {source.present ? <Choice label={t('select_source')} value={source.name} onPress={source.pick} /> : null}
      <QueueButton device={device} color={theme.onCover} />
    </View>
  );
}

function Choice({ label, value, onPress }: { label: string; value: string; onPress: () => void }) {
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  return (
    <Press aria-label={`${label}, ${value}`} hitSlop={size(16)} style={styles.choice} onPress={onPress}>
      <Text numberOfLines={1} style={styles.value}>
        {value}
      </Text>
      <AppIcon name="common_next" size={size(24)} color={theme.onCoverFill} />
    </Press>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  row: { height: size(88), flexDirection: 'row', alignItems: 'center' },
  start: { flex: 1, flexDirection: 'row' },
  choice: {
    height: size(56),
    marginHorizontal: size(20),
    paddingLeft: size(26),
    paddingRight: size(16),
    flexDirection: 'row',
    alignItems: 'center',
    gap: size(6),
    borderRadius: size(28),
    backgroundColor: theme.onCoverRest,
  },
  value: { maxWidth: size(300), fontSize: size(26), color: theme.onCover },
}));
