import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { Month } from '#/common/input/Month';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import type { Period } from './sceneLog';

// prettier-ignore
const monthNames = ['January', 'February', 'March', 'April', 'May', 'June', 'July', 'August', 'September', 'October', 'November', 'December'] as const;

/** Two taps choose a period: one on each end, or both on the same day. */
export function PeriodCalendar({ period, onChoose }: { period?: Period; onChoose: (period: Period) => void }) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  const [shown, setShown] = useState(() => period?.[1] ?? new Date());
  const [first, setFirst] = useState<Date>();
  const year = shown.getFullYear();
  const month = shown.getMonth();
  const nameOf = (date: Date) => `${t(monthNames[date.getMonth()]!)} ${date.getFullYear()}`;

  function tap(day: number) {
    const date = new Date(year, month, day);
    setFirst(first ? undefined : date);
    if (first) onChoose(date < first ? [date, first] : [first, date]);
  }

  const arrow = (step: -1 | 1) => {
    const target = new Date(year, month + step, 1);
    return (
      <Press aria-label={nameOf(target)} style={[styles.arrow, step < 0 && styles.back]} onPress={() => setShown(target)}>
        <AppIcon name="common_next" size={size(36)} color={theme.textDefault} />
      </Press>
    );
  };
  return (
    <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.calendar}>
      <View style={styles.head}>
        {arrow(-1)}
        <Text role="heading" style={styles.month}>
          {nameOf(shown)}
        </Text>
        {arrow(1)}
      </View>
      <Month year={year} month={month} dayHeight={80} period={first ? [first, first] : period} onChoose={tap} />
    </ScrollView>
  );
}

const useStyles = makeStyles((theme, size) => ({
  calendar: { paddingTop: size(16), paddingHorizontal: size(28) },
  head: { marginBottom: size(8), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  arrow: { width: size(100), height: size(88), alignItems: 'center', justifyContent: 'center' },
  back: { transform: [{ rotate: '180deg' }] },
  month: { fontSize: size(30), fontWeight: '500', color: theme.dialogTitleColor },
}));
