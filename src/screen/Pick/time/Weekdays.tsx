import { StyleSheet, Text, View } from 'react-native';
import { Card } from '#/common/list/Card';
import { Press } from '#/common/button/Press';
import { toggled } from '#/common/input/toggled';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { weekdayKeys } from './texts';

type Props = { /** 0 is Monday. */ days: readonly number[]; onChange: (days: number[]) => void };

export function Weekdays(props: Props) {
  const t = useText();
  return <DayCircles {...props} title={t('combined_weekly_repeat')} />;
}

type CirclesProps = Props & {
  title: string;
  /** Stands after the title. */
  summary?: string;
  /** Without it, the days of the week. */
  offered?: readonly { day: number; label: string }[];
};

/** Days to tick, seven to a row. */
export function DayCircles({ title, summary, ...chips }: CirclesProps) {
  const styles = useStyles();
  return (
    <Card role="group" aria-label={title}>
      <View style={styles.head}>
        <Text style={styles.title}>{title}</Text>
        {summary ? (
          <Text numberOfLines={2} style={styles.summary}>
            {summary}
          </Text>
        ) : null}
      </View>
      <DayChips {...chips} />
    </Card>
  );
}

/** The circles alone, for a card that holds more. Without `onChange` they only show. */
export function DayChips({ days, offered, onChange }: Pick<CirclesProps, 'days' | 'offered'> & Partial<Props>) {
  const styles = useStyles();
  const t = useText();
  const { size } = useTheme();
  const circles = offered ?? weekdayKeys.map((key, day) => ({ day, label: t(key) }));
  return (
    <View style={styles.days}>
      {circles.map(({ day, label }) => {
        const on = days.includes(day);
        return (
          <View key={day} style={styles.cell}>
            <Press
              role="checkbox"
              aria-checked={on}
              disabled={!onChange}
              hitSlop={size(5)}
              style={[styles.day, on && styles.on]}
              onPress={() => onChange?.(toggled(days, day))}
            >
              <Text numberOfLines={1} style={[styles.label, on && styles.onLabel]}>
                {label}
              </Text>
            </Press>
          </View>
        );
      })}
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  head: {
    height: size(100),
    paddingRight: size(30),
    flexDirection: 'row',
    alignItems: 'center',
    gap: size(20),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: theme.listLine,
  },
  title: { fontSize: size(28), color: theme.listTextMain },
  summary: { flex: 1, textAlign: 'right', fontSize: size(24), color: theme.listTextSub },
  days: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: size(16),
    marginLeft: -size(6),
    paddingVertical: size(30),
    paddingRight: size(24),
  },
  cell: { width: '14.28%', alignItems: 'center' },
  day: {
    width: size(80),
    height: size(80),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(40),
    backgroundColor: theme.weekday,
  },
  on: { backgroundColor: theme.backgroundActive },
  label: { fontSize: size(24), color: theme.listTextSub },
  onLabel: { fontWeight: '600', color: theme.btnFontColor },
}));
