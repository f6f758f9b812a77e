import { useRef, useState } from 'react';
import { View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useSliderStyles } from '#/common/slider/PlainSlider';
import { toShare, type Range } from '#/common/slider/range';
import { asSlider } from '#/common/slider/role';
import { bar } from '#/common/slider/shapes';
import { useSliderGesture } from '#/common/slider/SliderControl';
import { useTheme } from '#/theme/theme';
import { moveEnd, nearerEnd, type Ends } from './rangeValue';

type Props = { names: [low: string, high: string]; ends: Ends; range: Range; onChange: (ends: Ends) => void };

/** Two knobs on one track. A finger moves the one that was nearer when it came down. */
export function RangeSlider({ names, ends, range, onChange }: Props) {
  const styles = useSliderStyles();
  const { theme, size } = useTheme();
  const [width, setWidth] = useState(0);
  const held = useRef<number>(undefined);
  const shape = bar(width, size(20));
  const xOf = (value: number) => shape.point(toShare(value, range)).x;

  function move(value: number) {
    held.current = held.current ?? nearerEnd(ends, value);
    if (held.current !== undefined) onChange(moveEnd(ends, held.current, value));
  }
  function release(value: number) {
    move(value);
    held.current = undefined;
  }
  const { detector } = useSliderGesture({ name: names[0], value: ends[0], range, onPreview: move, onSend: release }, shape, 'x');

  return (
    <GestureDetector {...detector}>
      <View collapsable={false} style={styles.slider} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        <View style={[styles.track, { backgroundColor: theme.sliderBgColor }]}>
          <View
            style={[
              styles.fill,
              { marginLeft: xOf(ends[0]), width: Math.max(0, xOf(ends[1]) - xOf(ends[0])), backgroundColor: theme.logo },
            ]}
          />
        </View>
        {ends.map((value, end) => (
          <View
            key={end}
            {...asSlider({ name: names[end] ?? '', value, range, onSend: (next) => onChange(moveEnd(ends, end, next)) })}
            style={[styles.knob, { marginLeft: xOf(value) }]}
          />
        ))}
      </View>
    </GestureDetector>
  );
}
