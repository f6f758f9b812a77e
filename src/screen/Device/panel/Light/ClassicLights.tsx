// The earlier layout of a light's panel: a ring or wheel above plain sliders. No page type opens these; the gallery shows them.
import { useState, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { ColorWheel } from '#/common/slider/ColorWheel';
import { TempRingSlider } from '#/common/slider/TempRingSlider';
import { hsv2Hex } from '#/core/format/color';
import { useFun } from '#/core/home/useFun';
import { useDeviceFunValMap } from '#/core/home/values';
import { checkHasFun } from '#/device/funs';
import { hueCode, hueOf } from '#/device/lamp/colors';
import { hsvOf, type Channel } from '#/device/light';
import { useText, type TextKey } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import { makeStyles } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { LabelledSlider } from '../kit/LabelledSlider';
import { PowerPill } from '../kit/PowerPill';
import { useFunSlider } from '../kit/useFunSlider';
import { PagePicture } from './toggles';

export function TempLight() {
  const styles = useStyles();
  const device = usePageDevice();
  const style = !useFun(device, 'switch').on && styles.dimmed;
  return (
    <Layout dial={<TempRing />}>
      <FunRow funNo="bright" label="brightness" style={style} />
      {checkHasFun(device, 'power_level') ? <FunRow funNo="power_level" label="depth" max={254} unit="" style={style} /> : null}
    </Layout>
  );
}

export function ColorLight() {
  const t = useText();
  const rgb = useFun(usePageDevice(), 'rgb');
  const color = hsvOf(rgb.value);
  const row = (part: 's' | 'v', label: TextKey) => (
    <LabelledSlider
      name={t(label)}
      value={Math.round(color[part])}
      range={{ min: 0, max: 100, step: 1 }}
      unit="%"
      onPreview={(next) => rgb.preview(hsv2Hex({ ...color, [part]: next }), { hold: true })}
      onSend={(next) => rgb.send(hsv2Hex({ ...color, [part]: next }), { hold: true })}
    />
  );
  return (
    <TwoPages
      wheel={<ColorWheel name={t('color_control')} {...color} thumbSize={70} onSend={(next) => rgb.send(hsv2Hex(next), { hold: true })} />}
      saturation={row('s', 'saturation')}
      brightness={row('v', 'brightness')}
    />
  );
}

export function HSVLight() {
  const t = useText();
  const device = usePageDevice();
  const h = hueOf({ device, values: useDeviceFunValMap(device.uuid) });
  const inDegrees = checkHasFun(device, 'hue2');
  const hue = useFun(device, inDegrees ? 'hue2' : 'hue');
  const s = useFun(device, 'sat').number;
  const v = useFun(device, 'bright').number;
  const send = (next: { h: number }) => hue.send(inDegrees ? Math.trunc(next.h) : hueCode(device, next.h), { hold: true });
  return (
    <TwoPages
      wheel={<ColorWheel name={t('color_control')} h={h} s={s} v={v} thumbSize={70} onSend={send} />}
      saturation={<FunRow funNo="sat" label="saturation" />}
    />
  );
}

/** The colour page, and for a lamp with `temp` the white one. Without `brightness` both pages set `bright`. */
function TwoPages({ wheel, saturation, brightness }: { wheel: ReactNode; saturation: ReactNode; brightness?: ReactNode }) {
  const styles = useStyles();
  const hasWhite = checkHasFun(usePageDevice(), 'temp');
  const [page, setPage] = useState<Channel>('color');
  const isColor = page === 'color';
  const dial = (
    <>
      {isColor ? wheel : <TempRing />}
      {hasWhite ? <PagePicture page={page} onChoose={setPage} style={styles.pages} /> : null}
    </>
  );
  return (
    <Layout dial={dial}>
      <View style={styles.row}>{isColor ? saturation : null}</View>
      {(isColor && brightness) || <FunRow funNo="bright" label="brightness" />}
    </Layout>
  );
}

function Layout({ dial, children }: { dial: ReactNode; children: ReactNode }) {
  const styles = useStyles();
  const { on, send } = useFun(usePageDevice(), 'switch');
  return (
    <View style={styles.page}>
      <View style={styles.upper}>{dial}</View>
      <View style={styles.lower}>
        {children}
        <PowerPill on={on} onPress={() => send(!on)} />
      </View>
    </View>
  );
}

function TempRing() {
  const t = useText();
  const { value, range, onSend } = useFunSlider('temp', { min: 2700, max: 6500 });
  return <TempRingSlider name={t('color_temp')} r={250} value={value} valueMin={range.min} valueMax={range.max} onSend={onSend} />;
}

type RowProps = { funNo: FunKey; label: TextKey; max?: number; unit?: string; style?: StyleProp<ViewStyle> };

function FunRow({ funNo, label, max, unit = '%', style }: RowProps) {
  const t = useText();
  const slider = useFunSlider(funNo, { max });
  return <LabelledSlider {...slider} name={t(label)} range={{ ...slider.range, step: 1 }} unit={unit} style={style} />;
}

const useStyles = makeStyles((theme, size) => ({
  page: { flexGrow: 1 },
  upper: { height: size(650), alignItems: 'center', justifyContent: 'center' },
  pages: { top: size(30), right: 0 },
  lower: {
    flexGrow: 1,
    paddingTop: size(100),
    paddingBottom: size(60),
    alignItems: 'center',
    justifyContent: 'space-evenly',
    gap: size(40),
    backgroundColor: theme.headerBack,
  },
  row: { maxWidth: '100%', minHeight: size(88) },
  dimmed: { opacity: 0.75 },
}));
