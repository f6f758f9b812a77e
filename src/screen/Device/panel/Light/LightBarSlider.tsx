import { useState } from 'react';
import { Text, View } from 'react-native';
import { Column } from '#/common/slider/Column';
import { toShare } from '#/common/slider/range';
import { tapped, type Bar } from '#/device/lamp/lamp';
import { useText } from '#/locales/text';
import { useTextScale } from '#/platform/textSize';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';
import { LampGlow, useStage } from './stage';
import type { LampProps } from './useLamp';

/** The fine range ends at one per cent. */
const FAINT = 0.1;

// In design units.
/** The height of the level in words, with the space around it. */
const INFO = 130;
/** That of the second line, which larger words need. */
const SECOND_LINE = 36;

/** `lowered`: more room above it, in design units. `most`: how high the bar may be, in points. */
type Props = { bar: Bar; lowered: number; most: number; write: LampProps['write'] };

/** A lamp's level: the bar, its glow, and the level in words. All three follow the finger, whatever is written meanwhile. */
export function LightBarSlider({ bar, lowered, most, write }: Props) {
  const t = useText();
  const { size } = useTheme();
  const scale = useTextScale();
  const info = INFO + (scale > 1 ? SECOND_LINE * scale : 0);
  const { zoom, height } = useStage({ others: lowered + info, most });
  const [dragged, setDragged] = useState<number>();
  const { range, color, disabled } = bar;
  const level = dragged ?? bar.value;

  function move(next: number) {
    // A dark lamp that stays dark keeps the level of its return.
    if (dragged === undefined && Math.max(bar.value, next) <= 0) return;
    setDragged(next);
    write(bar.move?.(next) ?? []);
  }
  function release(next: number) {
    setDragged(undefined);
    write(dragged === undefined ? tapped(bar, next) : bar.release(next));
  }

  return (
    <>
      <LampGlow
        color={color}
        share={toShare(level, { ...range, min: 0 }) * (range.step < 1 ? FAINT : 1)}
        zoom={zoom}
        lowered={lowered}
        height={height}
      />
      <View style={{ height: lowered && size(lowered) }} />
      <Column
        name={t('brightness')}
        value={level}
        said={bar.say(level)}
        range={range}
        color={color}
        zoom={zoom}
        height={height}
        disabled={disabled}
        onPreview={move}
        onSend={release}
      />
      {disabled ? null : <Info level={bar.say(level)} kelvin={bar.kelvin} faint={level <= 0} />}
    </>
  );
}

function Info({ level, kelvin, faint }: { level: string; kelvin: number | undefined; faint: boolean }) {
  const styles = useStyles();
  const t = useText();
  const { size } = useTheme();
  const [wrapped, setWrapped] = useState(false);
  return (
    <View style={[styles.info, faint && styles.faint]} onLayout={({ nativeEvent }) => setWrapped(nativeEvent.layout.height > size(86))}>
      <Text style={styles.words}>{`${t('current_brightness')} ${level}`}</Text>
      {kelvin ? (
        <>
          <View style={[styles.line, wrapped && styles.unseen]} />
          <Text style={styles.words}>{`${t('current_color_temp')} ${kelvin}K`}</Text>
        </>
      ) : null}
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => {
  const color = theme.barInfoText;
  const backgroundColor = theme.barInfo;
  return {
    info: {
      maxWidth: size(600),
      minHeight: size(72),
      marginTop: size(40),
      paddingHorizontal: size(28),
      paddingVertical: size(14),
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      alignContent: 'center',
      justifyContent: 'center',
      columnGap: size(18),
      borderRadius: size(24),
      backgroundColor,
    },
    faint: { opacity: 0.75 },
    words: { textAlign: 'center', fontSize: size(28), fontVariant: ['tabular-nums'], color },
    line: { width: size(1), height: size(32), opacity: 0.3, backgroundColor: color },
    // The hidden line keeps its place: without it the words might fit into one row again, and so on for ever.
    unseen: { opacity: 0 },
  };
});
