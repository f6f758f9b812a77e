import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { makeStyles } from '#/theme/theme';
import { Press } from '../button/Press';
import { colors } from '../colors';

/** The heading of one day in a log. */
export function TimelineDay({ date, weekday, tinted = false }: { date: string; weekday: string; tinted?: boolean }) {
  const styles = useStyles();
  const text = [styles.dayText, tinted && styles.tintedText];
  return (
    <View accessible role="heading" style={[styles.day, tinted && styles.tinted]}>
      <Text style={text}>{date}</Text>
      <Text style={text}>{weekday}</Text>
    </View>
  );
}

type RowProps = { text: string; time: ReactNode; lastOfDay: boolean; numberOfLines?: number; dotColor?: string; onPress?: () => void };

/** A dot on its day's thread. */
export function TimelineRow({ text, time, lastOfDay, numberOfLines, dotColor, onPress }: RowProps) {
  const styles = useStyles();
  const words = (
    <>
      <Text numberOfLines={numberOfLines} style={styles.text}>
        {text}
      </Text>
      <Text style={styles.time}>{time}</Text>
    </>
  );
  return (
    <View accessible={!onPress} role="listitem" style={styles.row}>
      <View style={styles.thread}>
        <View style={[styles.dot, !!dotColor && { backgroundColor: dotColor }]} />
        {lastOfDay ? null : <View style={styles.line} />}
      </View>
      {onPress ? (
        <Press activeOpacity={0.5} style={styles.words} onPress={() => onPress()}>
          {words}
        </Press>
      ) : (
        <View style={styles.words}>{words}</View>
      )}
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
  tinted: { backgroundColor: theme.musicTabSelectedBg },
  tintedText: { color: theme.musicTabSelectText },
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
