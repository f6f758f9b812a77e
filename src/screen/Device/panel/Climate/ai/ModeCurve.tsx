import { useState } from 'react';
import { Text, View } from 'react-native';
import { SvgChart } from '#/common/chart/SvgChart';
import { rangeOf } from '#/device/climate';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { usePageDevice } from '../../../page/context';
import { colors, curveColors } from '../colors';
import type { Ai } from './useAiMode';

// In design units. The curve lies between `TOP` and `FLOOR`; the chart keeps its labels below.
const WIDTH = 702;
const HEIGHT = 261;
const TOP = 44;
const FLOOR = 179;

/** The temperatures that the mode aims at through the day. A tap shows one. */
export function ModeCurve({ ai: { mode, detail }, pictureKey, accent }: { ai: Ai; pictureKey: string; accent: string }) {
  const styles = useStyles();
  const { size } = useTheme();
  const t = useText();
  const [picked, setPicked] = useState<number>();
  const { min, max } = rangeOf(usePageDevice(), 'curtemp', { min: 16, max: 30, step: 1 });
  const span = { low: min - 1, high: max + 1 };
  const points = detail?.tempChartData ?? [];
  const degrees = points.map(({ val }) => val ?? 0);
  const pickedText = picked !== undefined && picked in degrees ? `${degrees[picked]}℃` : undefined;
  if (points.length === 0) return <View style={styles.box} />;

  const heightOf = (mark: number) => size(FLOOR - ((FLOOR - TOP) * (mark - span.low)) / (span.high - span.low) - 12);
  return (
    <View style={styles.box}>
      <SvgChart
        chart="line"
        name={t('temp')}
        labels={points.map(({ time }) => time ?? '1:00')}
        series={[degrees.map((each) => Math.min(span.high, Math.max(span.low, each)))]}
        span={span}
        color={points[0]?.color ?? accent}
        axisColor={curveColors[pictureKey]?.axis}
        width={size(WIDTH)}
        height={size(HEIGHT)}
        top={size(TOP)}
        picked={picked}
        pickedText={pickedText}
        onPick={setPicked}
      />
      {[0, 40].map((mark) =>
        mark >= span.low && mark <= span.high ? (
          <Text key={mark} style={[styles.mark, mark < 25 ? styles.cold : styles.warm, { top: heightOf(mark) }]}>{`${mark}℃`}</Text>
        ) : null,
      )}
      <Text style={[styles.picked, { color: curveColors[mode]?.picked ?? accent }]}>{pickedText}</Text>
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  box: { width: size(WIDTH), height: size(HEIGHT) },
  mark: { position: 'absolute', left: size(-12), fontSize: size(20), pointerEvents: 'none' },
  cold: { color: theme.coldMark },
  warm: { color: theme.warmMark },
  picked: { position: 'absolute', top: 0, right: size(40), fontSize: size(36), fontWeight: '600', pointerEvents: 'none' },
}));
