import { Text, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Svg, { Line } from 'react-native-svg';
import { adjustable } from '#/common/input/adjustable';
import type { Point } from '#/common/slider/shapes';
import { useDragGesture } from '#/common/slider/useDragGesture';
import { makeStyles, useTheme } from '#/theme/theme';
import { Bars, Lines, Steps } from './marks';
import { plotOf, type Chart, type Span } from './plot';

type Props = {
  chart: Chart;
  name: string;
  labels: readonly string[];
  series: readonly (readonly number[])[];
  /** The range of the values' axis. Without it the values decide. */
  span?: Span;
  color: string;
  axisColor?: string;
  /** In points. `top` is where the highest value lies. */
  width: number;
  height: number;
  top: number;
  picked?: number;
  /** What a screen reader says of the picked point. */
  pickedText?: string;
  onPick: (index: number) => void;
};

// In design units.
const SIDE = 40;
const FOOT = 82;
const LETTER = 14;
const LABEL = 140;

/** Lines or bars over a row of labels. A tap, a drag or the arrow keys pick a point. */
export function SvgChart({ chart, name, labels, series, span, color, axisColor, width, height, top, picked, pickedText, onPick }: Props) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const box = { left: size(SIDE), right: width - size(SIDE), top, bottom: height - size(FOOT) };
  const plot = plotOf(chart, labels.length, series.flat(), box, span);
  const { first, step } = plot;
  const last = labels.length - 1;

  const at = ({ x }: Point) => {
    'worklet';
    return Math.min(last, Math.max(0, Math.round((x - first) / step)));
  };
  const read = (index: number) => {
    'worklet';
    return index;
  };
  const { detector } = useDragGesture({ rest: picked ?? last, at, read, along: 'x', onPreview: onPick, onSend: onPick });

  // Only as many labels as have room.
  const every = Math.ceil(size((Math.max(...labels.map(({ length }) => length)) + 1) * LETTER) / step);
  const Marks = { bar: Bars, line: Lines, step: Steps }[chart];
  return (
    <GestureDetector {...detector}>
      <View
        role="slider"
        aria-label={name}
        aria-valuemin={0}
        aria-valuemax={last}
        aria-valuenow={picked ?? last}
        aria-valuetext={pickedText}
        {...adjustable((steps) => onPick(picked === undefined ? last : Math.min(last, Math.max(0, picked + steps))))}
      >
        <Svg width={width} height={height} pointerEvents="none">
          <Line x1={box.left} x2={box.right} y1={box.bottom} y2={box.bottom} stroke={axisColor ?? theme.line4} strokeWidth={size(1)} />
          <Marks series={series} plot={plot} box={box} color={color} picked={picked} />
        </Svg>
        {labels.map((label, index) =>
          index % every === 0 ? (
            <Text key={index} style={[styles.label, index === picked && styles.picked, { left: plot.x(index) - size(LABEL / 2) }]}>
              {label}
            </Text>
          ) : null,
        )}
      </View>
    </GestureDetector>
  );
}

const useStyles = makeStyles((theme, size) => ({
  label: {
    position: 'absolute',
    bottom: size(36),
    width: size(LABEL),
    textAlign: 'center',
    fontSize: size(22),
    color: theme.text9,
    pointerEvents: 'none',
  },
  picked: { color: theme.textDefault },
}));
