import { Text } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { normalizeValue } from '#/common/input/numberModel';
import { askNumberInDialog } from '#/common/overlay/TextDialog';
import { gridOf } from '#/common/slider/range';
import { Slider } from '#/common/slider/Slider';
import type { SliderProps } from '#/common/slider/SliderControl';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { Cell, type CellProps } from './Cell';

type Props = CellProps &
  Omit<SliderProps, 'name'> & {
    title: string;
    /** By default the value with its unit. */
    subtitle?: string;
    /** Colours the value, for a cell on a picture. */
    ink?: string;
  };

/** A slider whose value can also be typed. A typed one is previewed and then sent, like a dragged one. */
export function SliderCell({ subtitle, ink, value, range: given, unit = '', disabled, onPreview, onSend, ...cell }: Props) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const t = useText();
  const range = { ...given, step: given.step || 1 };

  async function type() {
    const typed = await askNumberInDialog(cell.title, String(value));
    if (typed === undefined) return;
    const next = normalizeValue(typed, gridOf(range));
    if (next === normalizeValue(value, gridOf(range))) return;
    onPreview?.(next);
    onSend(next);
  }

  const edit = (
    <Press aria-label={`${t('edit')}: ${cell.title}`} disabled={disabled} style={styles.edit} onPress={type}>
      <Text style={[styles.value, cell.inCard && styles.inCard, !!ink && { color: ink }]}>{subtitle ?? `${value}${unit}`}</Text>
      <AppIcon name="common_edit" size={size(32)} color={ink ?? theme.logo} />
    </Press>
  );
  return (
    <Cell {...cell} afterTitle={edit} style={[disabled && styles.disabled, cell.style]}>
      <Slider name={cell.title} value={value} range={range} unit={unit} disabled={disabled} onPreview={onPreview} onSend={onSend} />
    </Cell>
  );
}

const useStyles = makeStyles((theme, size) => ({
  edit: { minHeight: size(90), paddingRight: size(20), flexDirection: 'row', alignItems: 'center', gap: size(8) },
  value: { fontSize: size(30), fontVariant: ['tabular-nums'], color: theme.listTextRight },
  inCard: { fontSize: size(28) },
  disabled: { opacity: 0.7 },
}));
