import { Text, View } from 'react-native';
import { Slider } from '#/common/slider/Slider';
import { playTimeText } from '#/device/musicClock';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { usePlayback } from '../usePlayback';
import { useClock } from './Playback';

/** The position in the song, for a page on which nothing else follows the clock. */
export const Progress = ({ device }: { device: DeviceRecord }) => <ProgressLine clock={usePlayback(device)} />;

/** The same inside a `Playback`. */
export const SharedProgress = () => <ProgressLine clock={useClock()} />;

function ProgressLine({ clock }: { clock: ReturnType<typeof usePlayback> }) {
  const t = useText();
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  const { elapsed, duration, dragging, drag, release } = clock;
  const time = playTimeText(elapsed);
  return (
    <View testID="progress" style={styles.progress}>
      <Slider
        name={t('position1')}
        said={time}
        value={elapsed}
        range={{ min: 0, max: duration || 1, step: 1 }}
        disabled={duration === 0}
        fillColor={theme.onCoverFill}
        restColor={theme.onCoverRest}
        onPreview={drag}
        onSend={release}
      />
      {dragging && duration > 0 ? <Text style={[styles.floating, { left: size((610 * elapsed) / duration - 40) }]}>{time}</Text> : null}
      <View style={styles.times}>
        <Text style={styles.time}>{time}</Text>
        <Text style={styles.time}>{playTimeText(duration)}</Text>
      </View>
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  progress: { width: size(650), alignSelf: 'center' },
  floating: {
    position: 'absolute',
    top: -size(24),
    width: size(120),
    textAlign: 'center',
    fontSize: size(26),
    fontVariant: ['tabular-nums'],
    color: theme.onCover,
  },
  times: { marginTop: -size(12), flexDirection: 'row', justifyContent: 'space-between', pointerEvents: 'none' },
  time: { fontSize: size(24), fontVariant: ['tabular-nums'], color: theme.onCoverFill },
}));
