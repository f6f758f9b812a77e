import { Text, View } from 'react-native';
import { useLanguage } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { monthWeeks } from './weeks';
import { Press } from '../button/Press';

const MONDAY = 1;

type Props = {
  year: number;
  /** From 0. */
  month: number;
  chosen?: number;
  /** Days with a point below them. */
  marked?: ReadonlySet<number>;
  onChoose: (day: number) => void;
};

export function Month({ year, month, chosen, marked, onChoose }: Props) {
  const styles = useStyles();
  const language = useLanguage();
  // Chromium has no Khmer, Lao or Burmese.
  const languages = [language, 'en'];
  const weekday = new Intl.DateTimeFormat(languages, { weekday: 'short' });
  const date = new Intl.DateTimeFormat(languages, { dateStyle: 'full' });
  const weeks = monthWeeks(year, month, MONDAY);
  return (
    <View role="radiogroup">
      <View style={styles.week} aria-hidden>
        {Array.from({ length: 7 }, (_, day) => (
          <Text key={day} style={styles.weekday}>
            {/* 1 January 2024 was a Monday. */}
            {weekday.format(new Date(2024, 0, day + MONDAY))}
          </Text>
        ))}
      </View>
      {weeks.map((week, index) => (
        <View key={index} style={styles.week}>
          {week.map((day, place) =>
            day === null ? (
              <View key={place} style={styles.day} />
            ) : (
              <Press
                key={place}
                role="radio"
                aria-label={date.format(new Date(year, month, day))}
                aria-checked={day === chosen}
                onPress={() => onChoose(day)}
                style={styles.day}
              >
                <Text style={[styles.number, day === chosen && styles.chosen]}>{day}</Text>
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
  day: { flex: 1, height: size(88), alignItems: 'center', justifyContent: 'center' },
  number: {
    width: size(60),
    height: size(60),
    lineHeight: size(60),
    textAlign: 'center',
    fontSize: size(28),
    fontVariant: ['tabular-nums'],
    color: theme.textDefault,
    borderRadius: size(30),
  },
  chosen: { fontWeight: '600', color: theme.btnFontColor, backgroundColor: theme.btnDefault },
  mark: { position: 'absolute', bottom: 0, width: size(8), height: size(8), borderRadius: size(4), backgroundColor: theme.logo },
}));
