import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { useColumnFrame, useShine } from '#/common/slider/Column';
import { AMBER } from '#/device/lamp/lamp';
import { useText } from '#/locales/text';
import { MotionView } from '#/platform/motion';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';
import { filament } from '../../tile/filament';
import { LampGlow, useStage } from './stage';

// In design units.
const CAPTION = 160;
const FOOT = 30;

/** Stands where a dimmer has its bar. Without a colour it is off. `most`: how high it may be, in points. */
export function LampBlock({ color, captioned, most }: { color: string | undefined; captioned?: boolean; most: number }) {
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  const t = useText();
  const lowered = captioned ? CAPTION : 0;
  const { zoom, height } = useStage({ others: lowered + FOOT, most });
  const frame = useColumnFrame(zoom, height);
  const on = color !== undefined;
  // It goes out in the colour that it had.
  const [last, setLast] = useState(color ?? AMBER);
  if (on && color !== last) setLast(color);

  const state = t(on ? 'turn_on' : 'close');
  const shine = useShine();
  const litGlyph = theme.litGlyph;
  return (
    <>
      {captioned ? (
        <View aria-hidden style={styles.caption}>
          <AppIcon name="light_brightness" size={size(40)} color={on ? litGlyph : frame.backgroundColor} />
          <Text style={styles.state}>{state}</Text>
        </View>
      ) : null}
      <LampGlow color={last} share={Number(on)} zoom={zoom} lowered={lowered} height={height} />
      <View role="img" aria-label={state} style={frame}>
        <MotionView style={[StyleSheet.absoluteFill, shine, filament(on), { opacity: Number(on), backgroundColor: last }]} />
      </View>
    </>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  caption: { height: size(CAPTION), alignItems: 'center', gap: size(34) },
  state: { fontSize: size(28), color: theme.text9 },
}));
