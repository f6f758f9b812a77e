import { useState } from 'react';
import { Text, View } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { pickerShow } from '#/common/overlay/picker';
import { Press } from '#/common/button/Press';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { IconSlider, type Ends } from './IconSlider';
import { stepped, valuesOf, type Range } from './range';
import { Reading } from './Reading';

type Props = Ends & {
  name: string;
  /** Shows the name as its heading. */
  titled?: boolean;
  range: Range;
  /** Without a value the slider shows the minimum. */
  value?: number;
  unit?: string;
  showInPage?: boolean;
  /** A tap on the number opens a wheel. */
  showPopup?: boolean;
  /** Shown in place of the number, such as the name of a level. It changes only when the owner changes it. */
  text?: string;
  /** Spread under the slider, in place of the range's ends. */
  marks?: readonly string[];
  /** The value that minus or plus sends, or nothing at an end. Without it they move by one step of the range. */
  next?: (direction: 1 | -1) => number | undefined;
  onPreview?: (value: number) => void;
  onSend: (value: number) => void;
};

/** A number between minus and plus, above its slider. */
export function SliderContainer(props: Props) {
  const { name, titled, range, value = range.min, unit = '', showInPage, showPopup, text, leftIcon, rightIcon, onPreview, onSend } = props;
  const { marks = [`${range.min}${unit}`, `${range.max}${unit}`], next = (direction) => nextInRange(value, direction, range) } = props;
  const styles = useStyles();
  const t = useText();
  const [dragged, setDragged] = useState<number>();
  const shown = dragged ?? value;

  async function pick() {
    const entries = valuesOf(range).map((each) => `${each}${unit}`);
    const chosen = await pickerShow(t('select_temperature'), [`${value}${unit}`], entries);
    if (chosen) onSend(parseFloat(String(chosen[0])));
  }

  function move(to: number) {
    setDragged(to);
    onPreview?.(to);
  }

  function release(at: number) {
    setDragged(undefined);
    onSend(at);
  }

  const reading = <Reading value={text ?? shown} unit={unit} />;
  const gap = showInPage ? styles.near : styles.apart;
  return (
    <View>
      {titled ? (
        <Text role="heading" style={styles.heading}>
          {name}
        </Text>
      ) : null}
      <View style={[styles.ends, styles.stepper, gap]}>
        <Disc by={-1} next={next(-1)} onSend={onSend} />
        {showPopup ? <Press onPress={pick}>{reading}</Press> : reading}
        <Disc by={1} next={next(1)} onSend={onSend} />
      </View>
      <View style={!showInPage && styles.near}>
        <IconSlider
          name={name}
          value={shown}
          range={range}
          unit={unit}
          said={text && text + unit}
          leftIcon={leftIcon}
          rightIcon={rightIcon}
          onPreview={move}
          onSend={release}
        />
      </View>
      <View aria-hidden style={styles.ends}>
        {marks.map((mark, index) => (
          <Text key={index} style={styles.limit}>
            {mark}
          </Text>
        ))}
      </View>
    </View>
  );
}

function nextInRange(value: number, direction: 1 | -1, range: Range) {
  const next = stepped(value, direction, range);
  return Math.sign(next - value) === direction ? next : undefined;
}

function Disc({ by, next, onSend }: { by: 1 | -1; next: number | undefined } & Pick<Props, 'onSend'>) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const t = useText();
  const leads = next !== undefined;
  return (
    <Press
      aria-label={t(by > 0 ? '自增' : '自减')}
      disabled={!leads}
      hitSlop={size(14)}
      style={[styles.disc, !leads && styles.spent]}
      onPress={() => leads && onSend(next)}
    >
      <AppIcon name={by > 0 ? 'aircon_temp_add' : 'aircon_temp_reduce'} size={size(60)} color={theme.popupFontColor} />
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  heading: { fontSize: size(30), color: theme.textDefault },
  near: { marginTop: size(30) },
  apart: { marginTop: size(50) },
  ends: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: size(24) },
  stepper: { paddingHorizontal: size(30) },
  disc: { borderRadius: size(30), backgroundColor: theme.circIconBgColor },
  spent: { opacity: 0.7 },
  limit: { fontSize: size(24), color: theme.subTitleTextColor },
}));
