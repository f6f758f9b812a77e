import { Text, View } from 'react-native';
import { RunningText } from '#/common/RunningText';
import { checkSafeStr } from '#/core/check';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, schemeOf, useLook } from '#/theme/theme';

/** A player's name and place, and under them what it plays. `width` is in design units. */
export function MediaWords({ device, playing, width }: { device: DeviceRecord; playing: string; width: number }) {
  const t = useText();
  const styles = useStyles();
  const { size } = useLook();
  const offline = device.online === false;
  return (
    <View style={[styles.words, { width: size(width) }, offline && styles.resting]}>
      <RunningText style={styles.title} gap={size(50)} pace={50} rest={3000}>
        <Text style={styles.name}>{device.name}</Text> {checkSafeStr(device.desc)}
      </RunningText>
      <Text numberOfLines={1} style={styles.line}>
        {offline ? t('offline') : playing}
      </Text>
    </View>
  );
}

const useStyles = makeStyles((theme, size) => {
  const small = { fontSize: size(24), color: schemeOf(theme) === 'dark' ? theme.text9 : theme.text8 };
  return {
    words: { position: 'absolute', top: size(34), left: size(140), gap: size(3) },
    title: { ...small, lineHeight: size(35) },
    name: { fontSize: size(28), fontWeight: '500', color: theme.textNameColor },
    line: { ...small, lineHeight: size(30) },
    resting: { opacity: 0.5 },
  };
});
