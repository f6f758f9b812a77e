import { useId } from 'react';
import { Circle, Defs, G, Line, LinearGradient, Path, Rect, Stop } from 'react-native-svg';
import { useTheme } from '#/theme/theme';
import { curveThrough, stepsThrough, type Box, type plotOf } from './plot';

type Props = { series: readonly (readonly number[])[]; plot: ReturnType<typeof plotOf>; box: Box; color: string; picked?: number };

export const Steps = (props: Props) => <Lines {...props} pathThrough={stepsThrough} />;

export function Lines({
  series,
  plot: { x, y },
  box,
  color,
  picked,
  pathThrough = curveThrough,
}: Props & { pathThrough?: typeof curveThrough }) {
  const { theme, size } = useTheme();
  const fade = useId();
  // A lone point makes no line, so it is always marked.
  const markedIn = (values: readonly number[]) => (values.length === 1 ? 0 : picked);
  return (
    <>
      <Defs>
        <LinearGradient id={fade} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={color} stopOpacity={0.3} />
          <Stop offset="1" stopColor={color} stopOpacity={0} />
        </LinearGradient>
      </Defs>
      {picked === undefined ? null : (
        <Line x1={x(picked)} x2={x(picked)} y1={box.top - size(34)} y2={box.bottom} stroke={theme.text6} strokeWidth={size(1)} />
      )}
      {series.map((values, each) => {
        const curve = pathThrough(values.map((value, index) => [x(index), y(value)]));
        const marked = markedIn(values);
        const point = marked !== undefined && marked in values ? { cx: x(marked), cy: y(values[marked]!) } : undefined;
        return curve ? (
          <G key={each}>
            <Path d={`${curve}V${box.bottom}H${x(0)}Z`} fill={`url(#${fade})`} />
            <Path d={curve} fill="none" stroke={color} strokeWidth={size(3)} strokeLinecap="round" />
            {point ? <Circle {...point} r={size(22)} fill={color} opacity={0.18} /> : null}
            {point ? <Circle {...point} r={size(9)} fill={theme.white} stroke={color} strokeWidth={size(5)} /> : null}
          </G>
        ) : null;
      })}
    </>
  );
}

export function Bars({ series, plot: { x, y, step }, box, color, picked }: Props) {
  const { theme, size } = useTheme();
  const together = step * 0.6;
  const width = together / series.length;
  const top = box.top - size(34);
  return (
    <>
      {picked === undefined ? null : (
        <Rect x={x(picked) - step / 2} y={top} width={step} height={box.bottom - top} fill={theme.text6} opacity={0.15} />
      )}
      {series.flatMap((values, each) =>
        values.map((value, index) => (
          <Rect
            key={`${each}.${index}`}
            x={x(index) - together / 2 + each * width}
            y={Math.min(y(value), y(0))}
            width={width}
            height={Math.abs(y(value) - y(0))}
            rx={size(4)}
            fill={color}
            fillOpacity={index === picked ? 0.6 : 0.19}
            stroke={color}
            strokeWidth={size(2)}
          />
        )),
      )}
    </>
  );
}
