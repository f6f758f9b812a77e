import { useEffect, useRef } from 'react';
import { Text } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { hiddenPicker, pickerShow } from '#/common/overlay/picker';
import { Press } from '#/common/button/Press';
import { useLanguage, useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { periodLabel, periodWheels, type Period } from './period';

type Props = { period: Period; onChange: (period: Period) => void };

/** Names the period, and opens the wheels for another of its kind. */
export function StatPeriodPicker({ period, onChange }: Props) {
  const styles = useStyles();
  const t = useText();
  const language = useLanguage();
  const { theme, size } = useTheme(colors);
  const label = periodLabel(period);

  const open = useRef(false);
  useEffect(() => () => (open.current ? hiddenPicker() : undefined), [period.kind]);

  async function pick() {
    const { data, positions, read } = periodWheels(period, new Date(), language);
    const selected = positions.map((position) => ({ position }));
    open.current = true;
    await pickerShow(t('select_date'), selected, data, undefined, (_, confirmed, chosen) => confirmed && onChange(read(chosen)));
    open.current = false;
  }

  return (
    <Press aria-label={`${t('select_date')}: ${label}`} hitSlop={size(30)} style={styles.button} onPress={pick}>
      <Text style={styles.label}>{label}</Text>
      <AppIcon name="common_triangle" size={size(12)} color={theme.periodArrow} style={styles.arrow} />
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  button: { marginRight: 'auto', flexDirection: 'row', alignItems: 'center', gap: size(4) },
  label: { fontSize: size(30), color: theme.textDefault },
  arrow: { transform: [{ rotate: '180deg' }] },
}));
