import { Text, View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { applyWrites } from '#/core/home/control';
import { getDeviceFunValMap } from '#/core/home/values';
import { canToggle, playerCommand, playerPlays, type PlayerKey } from '#/device/player';
import { useText } from '#/locales/text';
import { Transport } from '#/screen/Device/tile/media/Transport';
import type { DeviceRecord } from '#/service/records';
import { makeStyles } from '#/theme/theme';
import { useIsWide, useScreenScale } from '#/theme/useScreenScale';
import { useBarItem } from './useBarItem';

type Props = {
  device: Partial<DeviceRecord>;
  /** At the foot of a page of its own, above the home indicator. */
  newPage?: boolean;
};

/** What the player plays now, with its buttons. It takes no room while nothing plays. */
export function VideoPlayerBar({ device, newPage }: Props) {
  const t = useText();
  const styles = useStyles();
  const { bottom } = useScreenScale();
  const wide = useIsWide();
  const item = useBarItem(device);
  if (!item) return null;
  const deviceId = device.uuid ?? '';
  const press = (key: PlayerKey) => () => {
    const values = getDeviceFunValMap(deviceId);
    if (key !== 'toggle' || canToggle(values)) applyWrites(deviceId, playerCommand(device, values, key));
  };
  return (
    <View testID="player-bar" style={[styles.bar, newPage && { paddingBottom: bottom }]}>
      <View style={styles.row}>
        {item.smallPoster ? <CommonImage uri={item.smallPoster} fit="contain" style={styles.poster} /> : null}
        <Text numberOfLines={1} style={[styles.title, wide && styles.wide]}>
          {item.name || t('unknown')}
        </Text>
        <Transport
          of="film"
          plays={playerPlays(item.values)}
          style={styles.keys}
          onBack={press('rewind')}
          onToggle={press('toggle')}
          onForward={press('forward')}
        />
      </View>
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  bar: { backgroundColor: theme.playerBgColor, boxShadow: theme.barShadow },
  row: { height: size(100), paddingLeft: size(36), paddingRight: size(10), flexDirection: 'row', alignItems: 'center', gap: size(20) },
  // It rises a little above the bar.
  poster: { width: size(92), height: size(114), alignSelf: 'flex-end', borderRadius: size(12) },
  title: { maxWidth: size(250), fontSize: size(30), fontWeight: '500', color: theme.textDefault },
  wide: { maxWidth: size(900) },
  keys: { position: 'relative', top: 0, right: 0, marginLeft: 'auto' },
}));
