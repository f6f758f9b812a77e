import { StyleSheet, Text, View } from 'react-native';
import { Card } from '#/common/list/Card';
import { Press } from '#/common/button/Press';
import { toggled } from '#/common/input/toggled';
import { useText } from '#/locales/text';
import { makeStyles, useLook } from '#/theme/theme';
import { colors } from '../colors';
import { weekdayKeys } from './texts';

type Props = { /** 0 is Monday. */ days: readonly number[]; onChange: (days: number[]) => void };

export function Weekdays({ days, onChange }: Props) {
  const styles = useStyles();
  const t = useText();
  const { size } = useLook();
  return (
    <Card role="group" aria-label={t('combined_weekly_repeat')}>
      <View style={styles.head}>
        <Text style={styles.title}>{t('combined_weekly_repeat')}</Text>
      </View>
      <View style={styles.days}>
        {weekdayKeys.map((key, day) => {
          const on = days.includes(day);
          return (
            <Press
              key={key}
              role="checkbox"
              aria-checked={on}
              hitSlop={size(5)}
              style={[styles.day, on && styles.on]}
              onPress={() => onChange(toggled(days, day))}
            >
              <Text numberOfLines={1} style={[styles.label, on && styles.onLabel]}>
                {t(key)}
              </Text>
            </Press>
          );
        })}
      </View>
    </Card>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  head: { height: size(100), justifyContent: 'center', borderBottomWidth: StyleSheet.hairlineWidth, borderColor: theme.listLine },
  title: { fontSize: size(28), color: theme.listTextMain },
  days: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: size(30), paddingRight: size(30) },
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
