import { Text, View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { joinWords } from '#/core/format/words';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';

const WIDTH = 480;
const RADIUS = 262;
const MARK_WIDTH = 100;

/** How far a programme has run. The last mark is the scale's end, in minutes. */
export function ProgrammeDial({ marks, seconds }: { marks: readonly [number, number, number]; seconds: number }) {
  const styles = useStyles();
  const { size } = useTheme();
  const t = useText();
  const end = marks[2];
  const share = Math.min(1, Math.max(0, seconds / (60 * end)));
  return (
    <View accessible role="img" aria-label={joinWords(Math.floor(seconds / 60), t('min_desc'))} style={styles.dial}>
      <CommonImage name="panel/bed/kedu_dark" style={styles.scale} />
      <CommonImage name="panel/bed/zhizhen" style={[styles.pointer, { transform: [{ rotate: `${share * 180 - 90}deg` }] }]} />
      {marks.map((minutes) => {
        const angle = (minutes / end) * Math.PI;
        const place = { left: size(WIDTH / 2 - RADIUS * Math.cos(angle)), top: size(RADIUS - RADIUS * Math.sin(angle)) };
        return (
          <Text key={minutes} style={[styles.mark, place]}>
            {joinWords(minutes, t('min_desc'))}
          </Text>
        );
      })}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  dial: { alignSelf: 'center', width: size(WIDTH), height: size(310) },
  scale: { position: 'absolute', top: size(40), width: size(WIDTH), height: size(250) },
  // It turns round its own middle, which lies on the middle of the scale's circle.
  pointer: { position: 'absolute', top: size(60), left: size(210), width: size(60), height: size(440) },
  mark: {
    position: 'absolute',
    width: size(MARK_WIDTH),
    marginLeft: size(-MARK_WIDTH / 2),
    textAlign: 'center',
    fontSize: size(22),
    color: theme.text9,
  },
}));
