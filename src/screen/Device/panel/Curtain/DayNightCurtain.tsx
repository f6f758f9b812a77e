import { View } from 'react-native';
import { Press } from '#/common/button/Press';
import { NarrowText } from '#/common/display/NarrowText';
import { SliderCell } from '#/common/list/cells/SliderCell';
import { toShare } from '#/common/slider/range';
import { applyWrites } from '#/core/home/control';
import { useFun } from '#/core/home/useFun';
import { closedShare, moveWrites } from '#/device/curtain';
import { useText } from '#/locales/text';
import { makeStyles, ThemeProvider, useTheme } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { Fold, Gap, PanelColumn, Stage } from '../kit/PanelColumn';
import { colors } from './colors';
import { Daylight } from './Daylight';
import { DayNightCurtainDrawing } from './drawings/DayNightCurtainDrawing';
import { usePosition } from './drawings/Handle';
import { useCurtainBackground } from './useCurtainBackground';

const labels = {
  day: { position: '日帘位置', close: '关闭日帘', open: '打开日帘', pause: '静止日帘' },
  night: { position: '夜帘位置', close: '关闭夜帘', open: '打开夜帘', pause: '静止夜帘' },
} as const;

type Props = { layer: keyof typeof labels };

/** One device with two motors: a light shade for the day and a dark one for the night. */
export default function DayNightCurtain() {
  const styles = useStyles();
  const { scheme } = useTheme();
  const { hasView } = useCurtainBackground();
  return (
    <PanelColumn>
      <Glow />
      <Stage>
        <DayNightCurtainDrawing />
      </Stage>
      <Fold />
      <ThemeProvider scheme={hasView ? 'dark' : scheme}>
        <View style={styles.controls}>
          <PositionRow layer="day" />
          <PositionRow layer="night" />
          <MoveRow layer="day" />
          <MoveRow layer="night" />
        </View>
      </ThemeProvider>
      <Gap weight={1} />
    </PanelColumn>
  );
}

function Glow() {
  const { value, range } = usePosition('night_position');
  return <Daylight open={1 - toShare(value, range)} middle={276} />;
}

function PositionRow({ layer }: Props) {
  const styles = useStyles();
  const t = useText();
  const { theme } = useTheme();
  const position = useFun(usePageDevice(), `${layer}_position`);
  return (
    <SliderCell
      title={t(labels[layer].position)}
      value={Math.trunc(closedShare(position.value))}
      range={{ min: 0, max: 100, step: 1 }}
      unit="%"
      ink={theme.textDefault}
      style={styles.card}
      onSend={(next) => position.send(next, { hold: true })}
    />
  );
}

function MoveRow({ layer }: Props) {
  const styles = useStyles();
  const t = useText();
  const { uuid } = usePageDevice();
  return (
    <View style={styles.keys}>
      {(['close', 'open', 'pause'] as const).map((move) => (
        <Press key={move} style={[styles.card, styles.key]} onPress={() => applyWrites(uuid, moveWrites(move, layer))}>
          <NarrowText width={200} style={styles.label}>
            {t(labels[layer][move])}
          </NarrowText>
        </Press>
      ))}
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  controls: { width: size(750), maxWidth: '100%' },
  card: { backgroundColor: theme.layerCard },
  keys: { marginTop: size(20), marginHorizontal: size(28), flexDirection: 'row', gap: size(20) },
  key: { flex: 1, height: size(160), paddingHorizontal: size(6), justifyContent: 'center', borderRadius: size(30) },
  label: { textAlign: 'center', fontSize: size(28), color: theme.textDefault },
}));
