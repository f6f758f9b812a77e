import { Text, View } from 'react-native';
import { useLanguage, useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { monthWeeks } from './weeks';
import { Press } from '../button/Press';

const MONDAY = 1;
const weekdays = ['monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday', 'sunday'] as const;

type Props = {
  year: number;
  /** From 0. */
  month: number;
  chosen?: number;
  /** The first and last day of a chosen period. Either may lie outside the month. */
  period?: readonly [first: Date, last: Date];
  /** Days with a point below them. */
  marked?: ReadonlySet<number>;
  /** In design units, where six weeks must fit a low sheet. */
  dayHeight?: number;
  onChoose: (day: number) => void;
};

export function Month({ year, month, chosen, period, marked, dayHeight = 88, onChoose }: Props) {
  const styles = useStyles();
  const { size } = useTheme();
  const t = useText();
  const language = useLanguage();
  // Chromium has no Khmer, Lao or Burmese dates, so English is the fallback.
  const date = new Intl.DateTimeFormat([language, 'en'], { dateStyle: 'full', calendar: 'gregory' });
  const weeks = monthWeeks(year, month, MONDAY);
  const timeOf = (day: number) => new Date(year, month, day).getTime();
  const isEnd = (day: number) => day === chosen || !!period?.some((end) => end.getTime() === timeOf(day));
  const isInside = (day: number) => !!period && timeOf(day) > period[0].getTime() && timeOf(day) < period[1].getTime();
  return (
    <View role="radiogroup">
      <View style={styles.week} aria-hidden>
        {weekdays.map((day) => (
          <Text key={day} style={styles.weekday}>
            {t(day)}
          </Text>
        ))}
      </View>
      {weeks.map((week, index) => (
        <View key={index} style={[styles.week, { height: size(dayHeight) }]}>
          {week.map((day, weekday) =>
            day === null ? (
              <View key={weekday} style={styles.day} />
            ) : (
              <Press
                key={weekday}
                role="radio"
                aria-label={date.format(new Date(year, month, day))}
                aria-checked={isEnd(day) || isInside(day)}
                onPress={() => onChoose(day)}
                style={styles.day}
              >
                <View style={[styles.circle, isInside(day) && styles.inside, isEnd(day) && styles.chosen]}>
                  <Text style={[styles.number, isInside(day) && styles.insideNumber, isEnd(day) && styles.chosenNumber]}>{day}</Text>
                </View>
                {marked?.has(day) === true ? <View style={styles.mark} /> : null}
              </Press>
            ),
          )}
        </View>
      ))}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  week: { flexDirection: 'row' },
  weekday: { flex: 1, textAlign: 'center', fontSize: size(24), color: theme.listTextSub },
  day: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  circle: { width: size(60), height: size(60), alignItems: 'center', justifyContent: 'center', borderRadius: size(30) },
  inside: { backgroundColor: theme.musicTabSelectedBg },
  chosen: { backgroundColor: theme.btnDefault },
  number: { fontSize: size(28), fontVariant: ['tabular-nums'], color: theme.textDefault },
  insideNumber: { color: theme.musicTabSelectText },
  chosenNumber: { fontWeight: '600', color: theme.btnFontColor },
  mark: { position: 'absolute', bottom: 0, width: size(8), height: size(8), borderRadius: size(4), backgroundColor: theme.logo },
}));
