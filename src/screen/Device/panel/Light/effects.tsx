// The modes and effects that lamps bring with them.
import { useState } from 'react';
import { View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { Press } from '#/common/button/Press';
import { checkHasFun } from '#/device/funs';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';
import { PanelSheet } from '../kit/PanelSheet';
import { ValueButtons } from '../kit/ValueButtons';
import type { LampProps } from './useLamp';

export function Effects() {
  const t = useText();
  return <ValueButtons name={t('effect')} funNo="effect" clearable />;
}

const pictures = {
  1: 'panel/light/effect1',
  2: 'panel/light/effect3',
  3: 'panel/light/effect2',
  4: 'panel/light/effect4',
  5: 'panel/light/effect5',
} as const;

export function PicturedEffects() {
  const t = useText();
  return <ValueButtons name={t('effect')} funNo="work_mode" pictures={pictures} clearable />;
}

const glyphOf = (mode: string) => (mode === '3' ? 'light_sleep' : mode === '2' ? 'light_fun' : 'light_read');

export function WorkModes() {
  const t = useText();
  return <ValueButtons name={t('work_mode')} funNo="work_mode" order={['2', '1', '3']} glyph={glyphOf} clearable />;
}

/** The sheet stays open, so that one effect after another can be tried. */
export function ColorCycle({ lamp }: LampProps) {
  const styles = useStyles();
  const { size } = useTheme();
  const t = useText();
  const [open, setOpen] = useState(false);
  if (!checkHasFun(lamp.device, 'color_cycle')) return null;
  return (
    <>
      <Press aria-label={t('effect')} hitSlop={size(4)} onPress={() => setOpen(true)}>
        <CommonImage name="panel/light/color_cycle" style={styles.picture} />
      </Press>
      <PanelSheet name={t('effect')} veiled visible={open} onClose={() => setOpen(false)} style={styles.sheet}>
        <View style={styles.cycles}>
          <ValueButtons name={t('effect')} funNo="color_cycle" round />
        </View>
      </PanelSheet>
    </>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  picture: { width: size(80), height: size(80) },
  sheet: { backgroundColor: theme.effectSheet },
  cycles: { paddingVertical: size(84) },
}));
