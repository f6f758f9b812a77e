import { Text, View } from 'react-native';
import { makeStyles } from '#/theme/theme';
import { colors } from '../colors';
import type { LogLine } from './logLines';

/** One line of a log: a day's heading, or a dot on that day's thread. */
export function TimelineLine({ line }: { line: LogLine }) {
  const styles = useStyles();
  if (line.type === 'day') {
    return (
      <View accessible role="heading" style={styles.day}>
        <Text style={styles.dayText}>{line.date}</Text>
        <Text style={styles.dayText}>{line.weekday}</Text>
      </View>
    );
  }
  return (
    <View accessible role="listitem" style={styles.row}>
      <View style={styles.thread}>
        <View style={styles.dot} />
        {line.lastOfDay ? null : <View style={styles.line} />}
      </View>
      <View style={styles.words}>
        <Text style={styles.text}>{line.text}</Text>
        <Text style={styles.time}>{line.time}</Text>
      </View>
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  day: {
    alignSelf: 'flex-start',
    height: size(56),
    marginTop: size(20),
    marginBottom: size(40),
    marginLeft: size(24),
    paddingHorizontal: size(17),
    flexDirection: 'row',
    alignItems: 'center',
    gap: size(10),
    borderRadius: size(10),
    backgroundColor: theme.btnChoose,
  },
  dayText: { fontSize: size(24), fontWeight: '500', color: theme.textDefault },
  row: { minHeight: size(130), paddingLeft: size(43), paddingRight: size(28), flexDirection: 'row', gap: size(23) },
  thread: { alignItems: 'center' },
  dot: { width: size(16), height: size(16), borderRadius: size(8), backgroundColor: theme.btnDefault },
  line: { flex: 1, width: size(1), backgroundColor: theme.timeline },
  words: { flex: 1, top: -size(10), paddingBottom: size(40) },
  text: { fontSize: size(26), lineHeight: size(34), color: theme.textDefault },
  time: {
    marginTop: size(20),
    fontSize: size(24),
    fontVariant: ['tabular-nums'],
    color: theme.timelineText,
  },
}));
