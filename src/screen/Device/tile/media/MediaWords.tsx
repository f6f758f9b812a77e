import { Text, View } from 'react-native';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { RunningLine } from '../Face';

/** A player's name and place, and under them what it plays. `width` is in design units. */
export function MediaWords({ device, playing, width }: { device: DeviceRecord; playing: string; width: number }) {
  const t = useText();
  const styles = useStyles();
  const { size } = useTheme();
  const offline = device.online === false;
  return (
    <View style={[styles.words, { width: size(width) }]}>
      <RunningLine style={styles.title}>
        <Text style={styles.name}>{device.name}</Text> {device.desc ?? ''}
      </RunningLine>
      <Text numberOfLines={1} style={styles.line}>
        {offline ? t('offline') : playing}
      </Text>
    </View>
  );
}

const useStyles = makeStyles((theme, size) => {
  const small = { flexShrink: 0, fontSize: size(24), color: theme.text9 };
  return {
    words: {
      position: 'absolute',
      top: size(34),
      left: size(140),
      height: size(74),
      justifyContent: 'center',
      gap: size(3),
    },
    title: { ...small, lineHeight: size(35) },
    name: { fontSize: size(28), fontWeight: '500', color: theme.textNameColor },
    line: { ...small, minHeight: size(30), lineHeight: size(30) },
  };
});
