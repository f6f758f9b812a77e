import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import Svg, { Line, Path } from 'react-native-svg';
import { Button } from '#/common/button/Button';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { AppIcon } from '#/common/display/AppIcon';
import { Sheet } from '#/common/overlay/Sheet';
import { tempToRgb } from '#/core/format/color';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { gradient } from '#/platform/gradient';
import type { CircRhythmPeriod } from '#/service/circRhythm';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';
import { curveOf, type Curve } from './curve';
import { PeriodFace } from './PeriodFace';
import { clockText, effectiveTime } from './template';

const PREVIEW_SECONDS = 60;
/** The lights begin so long after the service has accepted. */
const START_MS = 800;
// The chart, in design units.
const WIDTH = 562;
const HEIGHT = 600;
const STROKE = 5;

/** Shows the day of a saved template, and has the service play it on the lights. Closing it lets the lights play on. */
export function PreviewSheet({ id, periods }: { id: string; periods: CircRhythmPeriod[] }) {
  const styles = useStyles();
  const t = useText();
  const { size } = useTheme();
  const oneAtATime = useOneAtATime();
  const [startsAt, setStartsAt] = useState<number>();
  const runs = startsAt !== undefined;
  const whites = periods.map(({ temp = 2700 }) => tempToRgb(temp, true));

  async function toggle() {
    const request = ServiceApi.previewCircRhythm({ id, seconds: runs ? 0 : PREVIEW_SECONDS });
    if (await isAccepted(request)) setStartsAt(runs ? undefined : Date.now() + START_MS);
  }

  return (
    <Sheet name={t('one_minute_preview')} closeOnBackdrop>
      <View style={styles.columns}>
        {periods.map((period, index) => (
          <View key={index} style={styles.column}>
            <PeriodFace index={index} />
            <Text style={styles.figure}>{clockText(effectiveTime(period))}</Text>
          </View>
        ))}
      </View>
      <Chart
        key={startsAt}
        curve={curveOf(periods, size(WIDTH), size(HEIGHT), size(STROKE))}
        whites={whites}
        startsAt={startsAt}
        onEnd={() => setStartsAt(undefined)}
      />
      <View style={styles.columns}>
        {periods.map(({ temp = 2700 }, index) => (
          <Text key={index} style={[styles.column, styles.figure]}>{`${temp}K`}</Text>
        ))}
      </View>
      <Button
        kind={runs ? 'quiet' : 'main'}
        label={t(runs ? 'stop_preview' : 'one_minute_preview')}
        style={styles.button}
        onPress={() => oneAtATime(toggle)}
      />
    </Sheet>
  );
}

type ChartProps = { curve: Curve; whites: string[]; startsAt: number | undefined; onEnd: () => void };

/** Only this renders for each frame. */
function Chart({ curve, whites, startsAt, onEnd }: ChartProps) {
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  const [share, setShare] = useState(0);

  useEffect(() => {
    if (startsAt === undefined) return;
    let frame = requestAnimationFrame(function step() {
      const elapsed = (Date.now() - startsAt) / (PREVIEW_SECONDS * 1000);
      if (elapsed > 1) return onEnd();
      setShare(elapsed);
      frame = requestAnimationFrame(step);
    });
    return () => cancelAnimationFrame(frame);
  }, [startsAt, onEnd]);

  const { filled, marker } = curve.at(share);
  const width = size(WIDTH);
  const height = size(HEIGHT);
  const stroke = { d: curve.path, fill: 'none', strokeWidth: size(STROKE), strokeLinecap: 'round' } as const;
  return (
    <View style={styles.chart}>
      <Svg width={width} height={height}>
        {[1, 3, 5].map((sixths) => (
          <Line key={sixths} x1={(width * sixths) / 6} x2={(width * sixths) / 6} y2={height} stroke={theme.guide} strokeOpacity={0.3} />
        ))}
        <Path {...stroke} stroke={theme.guide} />
        {filled > 0 ? (
          <Path {...stroke} stroke={theme.logo} strokeDasharray={[curve.length, curve.length]} strokeDashoffset={curve.length - filled} />
        ) : null}
      </Svg>
      <View style={styles.scale}>
        {[100, 80, 60, 40, 20, 0].map((percent) => (
          <Text key={percent} style={styles.percent}>{`${percent}%`}</Text>
        ))}
      </View>
      <View
        style={[styles.bar, gradient(`linear-gradient(90deg, ${whites.map((white, index) => `${white} ${8 + index * 28}%`).join(', ')})`)]}
      />
      <View style={[styles.marker, { transform: [{ translateX: marker * width }] }]}>
        <AppIcon name="common_triangle" size={size(28)} color={theme.listTextSub} />
      </View>
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  columns: { width: size(750), marginTop: size(20), alignSelf: 'center', flexDirection: 'row' },
  column: { flex: 1, gap: size(4) },
  figure: { textAlign: 'center', fontSize: size(26), fontVariant: ['tabular-nums'], color: theme.listTextMain },
  chart: { width: size(WIDTH), marginTop: size(30), alignSelf: 'center' },
  scale: { position: 'absolute', left: size(WIDTH + 14), width: size(76), height: size(HEIGHT), justifyContent: 'space-between' },
  percent: { fontSize: size(22), color: theme.listTextSub },
  bar: { height: size(75), marginTop: size(30), marginHorizontal: -size(54), borderRadius: size(25), boxShadow: theme.cardShadow },
  marker: { width: size(28), marginLeft: -size(14) },
  button: { width: size(640), marginVertical: size(30), alignSelf: 'center' },
}));
