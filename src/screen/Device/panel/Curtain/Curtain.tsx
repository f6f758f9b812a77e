import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { toShare } from '#/common/slider/range';
import { applyWrites } from '#/core/home/control';
import { useFun } from '#/core/home/useFun';
import { moveWrites, positionReading } from '#/device/curtain';
import { angleKey, isHorizontal } from '#/device/curtainDrawing';
import { checkHasFun, checkHasFunValidVal, getDeviceFunConfig } from '#/device/funs';
import { useText } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { useIsLow } from '#/theme/useScreenScale';
import { usePageDevice } from '../../page/context';
import { LabelledSlider } from '../kit/LabelledSlider';
import { MoveButtons, type MoveGlyphs } from '../kit/MoveButtons';
import { Fold, Gap, PanelColumn, Stage } from '../kit/PanelColumn';
import { useFunSlider } from '../kit/useFunSlider';
import { colors } from './colors';
import { Daylight } from './Daylight';
import { CurtainDrawing } from './drawings/CurtainDrawing';
import { usePosition } from './drawings/Handle';
import { useCurtainBackground } from './useCurtainBackground';

/** Curtains, blinds, roller shades and projection screens. */
export default function Curtain() {
  const styles = useStyles();
  const device = usePageDevice();
  const { hasView, ink } = useCurtainBackground();
  const sideways = isHorizontal(device);
  const angle = angleKey(device);
  const glyphs: MoveGlyphs = [
    ['close', sideways ? 'curtain_close' : 'curtion_down'],
    ['pause', 'curtain_pause'],
    ['open', sideways ? 'curtain_open' : 'curtion_up'],
  ];
  return (
    <PanelColumn>
      {hasView ? <Glow /> : null}
      <Stage>
        <CurtainDrawing />
      </Stage>
      <Fold />
      <PositionLine ink={ink} />
      <MoveButtons
        glyphs={glyphs.filter(([move]) => move !== 'pause' || checkHasFunValidVal(device, 'status', 0))}
        look={{ diameter: 80, glyphSize: 80, ink }}
        style={styles.buttons}
        onMove={(move) => applyWrites(device.uuid, moveWrites(move))}
      />
      {angle ? <AngleSlider funNo={angle} ink={ink} /> : null}
      {stepRowsOf(device).map((keys, row) => (
        <View key={row} style={styles.steps}>
          {keys.map(({ funNo, value, name }) => (
            <Press
              key={`${funNo} ${value}`}
              hitSlop={2}
              style={[styles.step, !hasView && styles.onPlainPage]}
              onPress={() => applyWrites(device.uuid, [{ funNo, value, hold: true }])}
            >
              <Text numberOfLines={2} style={[styles.stepText, { color: ink }]}>
                {name}
              </Text>
            </Press>
          ))}
        </View>
      ))}
      <Gap weight={1} />
    </PanelColumn>
  );
}

/** The rows of buttons that turn the slats or move the curtain a little. */
function stepRowsOf(device: DeviceRecord) {
  const has = (funNo: FunKey) => checkHasFun(device, funNo);
  const listed = (funNo: FunKey) =>
    Object.entries(device.mapFunValShowNames?.[funNo] ?? {}).map(([value, name]) => ({ funNo, value, name }));
  const pulse = (funNo: FunKey) => ({ funNo, value: 'true', name: getDeviceFunConfig(device, funNo)?.funNoName ?? funNo });
  return [...(['rotate_status', 'jog'] as const).filter(has).map(listed), (['up_jog', 'down_jog'] as const).filter(has).map(pulse)].filter(
    (keys) => keys.length > 0,
  );
}

function Glow() {
  const { value, range } = usePosition('position');
  return <Daylight open={1 - toShare(value, range)} middle={340} />;
}

function PositionLine({ ink }: { ink: string }) {
  const styles = useStyles();
  const t = useText();
  const device = usePageDevice();
  const isLow = useIsLow();
  const { present, value } = useFun(device, 'position');
  const { side, percent } = positionReading(device, value);
  const label = t(side === 'open' ? 'position_open_percent' : 'position_close_percent');
  return <Text style={[styles.position, isLow && styles.tight, { color: ink }]}>{present ? `${label} ${percent}%` : ''}</Text>;
}

function AngleSlider({ funNo, ink }: { funNo: 'angle' | 'angle_percent'; ink: string }) {
  const styles = useStyles();
  const { theme } = useTheme(colors);
  const t = useText();
  const slider = useFunSlider(funNo);
  return (
    <LabelledSlider
      {...slider}
      name={t('angle')}
      range={{ ...slider.range, step: 1 }}
      unit={funNo === 'angle' ? '°' : '%'}
      ink={ink}
      restColor={theme.angleTrack}
      style={styles.angle}
    />
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  position: { minHeight: size(36), marginTop: size(132), marginBottom: size(100), fontSize: size(28), fontVariant: ['tabular-nums'] },
  tight: { marginTop: size(50), marginBottom: size(40) },
  buttons: { width: size(400) },
  angle: { marginTop: size(80) },
  steps: {
    width: size(590),
    marginTop: size(116),
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-around',
    rowGap: size(20),
  },
  step: {
    width: size(180),
    height: size(80),
    paddingHorizontal: size(10),
    justifyContent: 'center',
    borderRadius: size(20),
    backgroundColor: theme.stepKey,
  },
  onPlainPage: { backgroundColor: theme.curtainCard },
  stepText: { textAlign: 'center', fontSize: size(26) },
}));
