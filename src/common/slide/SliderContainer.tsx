import { useState } from 'react';
import { Text, View } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { pickerShow } from '#/common/ask/picker';
import { Press } from '#/common/button/Press';
import { useText } from '#/locales/text';
import { makeStyles, useLook } from '#/theme/theme';
import { IconSlider, type Ends } from './IconSlider';
import { stepped, valuesOf, type Range } from './range';
import { Reading } from './Reading';

type Props = Ends & {
  name: string;
  /** Shows the name as its heading. */
  titled?: boolean;
  range: Range;
  /** Without one it shows the least. */
  value?: number;
  unit?: string;
  showInPage?: boolean;
  /** A tap on the number opens a wheel. */
  showPopup?: boolean;
  onSend: (value: number) => void;
};

/** A number between minus and plus, above its slider. It reports nothing while the finger moves. */
export function SliderContainer({ name, titled, range, value = range.min, unit = '', showInPage, showPopup, onSend, ...ends }: Props) {
  const styles = useStyles();
  const t = useText();
  const [dragged, setDragged] = useState<number>();
  const shown = dragged ?? value;

  async function pick() {
    const entries = valuesOf(range).map((each) => `${each}${unit}`);
    const chosen = await pickerShow(t('select_temperature'), [`${value}${unit}`], entries);
    if (chosen) onSend(parseFloat(String(chosen[0])));
  }

  function release(next: number) {
    setDragged(undefined);
    onSend(next);
  }

  const reading = <Reading value={shown} unit={unit} />;
  const gap = showInPage ? styles.near : styles.apart;
  return (
    <View>
      {titled ? (
        <Text role="heading" style={styles.heading}>
          {name}
        </Text>
      ) : null}
      <View style={[styles.ends, styles.stepper, gap]}>
        <Disc by={-1} value={value} range={range} onSend={onSend} />
        {showPopup ? <Press onPress={pick}>{reading}</Press> : reading}
        <Disc by={1} value={value} range={range} onSend={onSend} />
      </View>
      <View style={!showInPage && styles.near}>
        <IconSlider name={name} value={shown} range={range} unit={unit} onPreview={setDragged} onSend={release} {...ends} />
      </View>
      <View aria-hidden style={styles.ends}>
        <Text style={styles.limit}>{`${range.min}${unit}`}</Text>
        <Text style={styles.limit}>{`${range.max}${unit}`}</Text>
      </View>
    </View>
  );
}

function Disc({ by, value, range, onSend }: { by: 1 | -1; value: number } & Pick<Props, 'range' | 'onSend'>) {
  const styles = useStyles();
  const { theme, size } = useLook();
  const t = useText();
  const next = stepped(value, by, range);
  const leads = Math.sign(next - value) === by;
  return (
    <Press
      aria-label={t(by > 0 ? '自增' : '自减')}
      disabled={!leads}
      hitSlop={size(14)}
      style={[styles.disc, !leads && styles.spent]}
      onPress={() => onSend(next)}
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
  spent: { opacity: 0.4 },
  limit: { fontSize: size(24), color: theme.text9 },
}));
