import { useState } from 'react';
import { Text, View } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { getNumberConfig, normalizeValue, type Numeric } from '#/common/input/numberModel';
import { PopupFooter } from '#/common/button/PopupFooter';
import { Press } from '#/common/button/Press';
import { Slider } from '#/common/slider/Slider';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { Portal } from './Portal';
import { NumberDialog } from './TextDialog';
import { QuickValues } from './QuickValues';
import { Sheet } from './Sheet';
import { show } from './show';

export type NumberQuestion = {
  title?: string;
  /** A line under the title. */
  desc?: string;
  value?: Numeric;
  min?: Numeric;
  max?: Numeric;
  step?: Numeric;
  scale?: Numeric;
  unit?: string;
  /** Whether there is an OK button. Without it only `onChange` gives the number. */
  showConfirm?: boolean;
  onChange?: (value: number) => void;
  /** Also shows the range's ends, five values to tap, and Cancel. */
  quick?: boolean;
};

/** Asks for a number within a range, by steps, by slider or typed. Undefined when the user leaves without OK. */
export const askNumber = ({ showConfirm = true, ...question }: NumberQuestion) =>
  show<number>((close) => <NumberInputSheet {...question} showConfirm={showConfirm} onAnswer={close} />, { slot: 'dialog', leave: 0 })
    .answer;

type Props = NumberQuestion & { onAnswer: (value?: number) => void };

function NumberInputSheet({ title, desc, value, min, max, step, scale, unit = '', quick, showConfirm, onChange, onAnswer }: Props) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  const config = getNumberConfig(min, max, step, scale);
  const [current, setCurrent] = useState(normalizeValue(value, config));
  const [typing, setTyping] = useState(false);
  const shown = current.toFixed(config.precision);
  const name = title || t('combined_please_enter_number');

  function change(wanted: number) {
    const next = normalizeValue(wanted, config);
    if (next === current) return;
    setCurrent(next);
    onChange?.(next);
  }

  function typed(number?: number) {
    setTyping(false);
    change(number ?? current);
  }

  const footer = showConfirm ? (
    <PopupFooter type={quick ? 'double' : 'single'} okText={t('ok')} okPress={() => onAnswer(current)} cancelPress={() => onAnswer()} />
  ) : null;
  return (
    <Sheet name={name} titled={Boolean(title)} header={desc ? <Text style={styles.desc}>{desc}</Text> : null} footer={footer}>
      <View style={[styles.body, !title && styles.untitled]}>
        <View style={styles.row}>
          <Step direction="reduce" disabled={current <= config.min} onPress={() => change(current - config.step)} />
          <Press aria-label={`${t('edit')} ${shown}${unit}`} hitSlop={size(10)} style={styles.value} onPress={() => setTyping(true)}>
            <Text aria-live="polite" style={styles.number}>
              {shown}
              <Text style={styles.unit}>{unit ? ` ${unit}` : ''}</Text>
            </Text>
            <AppIcon name="common_edit" size={size(32)} color={theme.logo} />
          </Press>
          <Step direction="add" disabled={current >= config.max} onPress={() => change(current + config.step)} />
        </View>
        <Slider
          name={name}
          value={current}
          range={config}
          unit={unit}
          disabled={config.sliderMax === 0}
          onPreview={change}
          onSend={change}
        />
        {quick ? <QuickValues config={config} value={current} onChange={change} /> : null}
      </View>
      {/* Drawn from here, so that it goes when the dialog is taken away. */}
      {typing ? (
        <Portal onClose={typed}>
          <NumberDialog title={title} start={shown} onAnswer={typed} />
        </Portal>
      ) : null}
    </Sheet>
  );
}

function Step({ direction, disabled, onPress }: { direction: 'reduce' | 'add'; disabled: boolean; onPress: () => void }) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  return (
    <Press
      aria-label={t(direction === 'add' ? '自增' : '自减')}
      disabled={disabled}
      activeOpacity={0.5}
      hitSlop={size(20)}
      style={[styles.step, disabled && styles.dimmed]}
      onPress={onPress}
    >
      <AppIcon name={`aircon_temp_${direction}`} size={size(60)} color={theme.iconDefaultColor} />
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  body: { paddingTop: size(20), paddingBottom: size(40), paddingHorizontal: size(58), gap: size(36) },
  desc: {
    marginTop: -size(28),
    marginBottom: size(20),
    marginHorizontal: size(40),
    fontSize: size(24),
    lineHeight: size(34),
    color: theme.listTextSub,
  },
  untitled: { paddingTop: size(60) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  value: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: size(12) },
  number: { fontSize: size(60), fontWeight: '500', fontVariant: ['tabular-nums'], color: theme.textDefault },
  unit: { fontSize: size(28), fontWeight: '400' },
  step: {
    width: size(60),
    height: size(60),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(30),
    backgroundColor: theme.circIconBgColor,
  },
  dimmed: { opacity: 0.7 },
}));
