import { useRef } from 'react';
import { View } from 'react-native';
import { Press } from '#/common/button/Press';
import { checkParseInt } from '#/core/format/check';
import { hex2Hsv } from '#/core/format/color';
import { useFunChange } from '#/core/home/useFunChange';
import { checkHasFun } from '#/device/funs';
import { held } from '#/device/lamp/lamp';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';
import { HueBarSlider } from './HueBarSlider';
import type { LampProps } from './useLamp';

/** The controller's own colours, by the value of `color`. */
const presets = [
  { value: 1, name: 'orange', color: 'ambientOrange' },
  { value: 2, name: 'green', color: 'ambientGreen' },
  { value: 3, name: 'blue', color: 'ambientBlue' },
  { value: 4, name: 'purple', color: 'ambientPurple' },
  { value: 5, name: 'pink', color: 'ambientPink' },
] as const;

export function AmbientColors({ lamp, choose, write }: LampProps) {
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  const t = useText();
  const chosen = checkParseInt(lamp.values.color);

  /** By the value of `color`, the hue that was shown with it. It returns when the controller refuses another colour. */
  const hues = useRef<Record<number, number>>({});
  const returnTo = (color: string) => choose({ hue: hues.current[checkParseInt(color)] ?? lamp.view.hue });
  useFunChange(lamp.device.uuid ?? '', 'color', returnTo, { takenBack: true });

  function pick(value: number, color: string) {
    hues.current[chosen] = lamp.view.hue;
    if (value !== chosen) choose({ hue: hex2Hsv(color).h });
    write([{ funNo: 'color', value: value === chosen ? 0 : value }]);
  }
  function slide(hue: number) {
    choose({ hue });
    write([held('hue2', hue)]);
  }

  return (
    <>
      {checkHasFun(lamp.device, 'color') ? (
        <View role="radiogroup" aria-label={t('color_control')} style={styles.row}>
          {presets.map(({ value, name, color }) => (
            <Press
              key={value}
              role="radio"
              aria-label={t(name)}
              aria-checked={value === chosen}
              hitSlop={size(20)}
              style={[styles.ring, value === chosen && { borderColor: theme[color] }]}
              onPress={() => pick(value, theme[color])}
            >
              <View style={[styles.disc, { backgroundColor: theme[color] }]} />
            </Press>
          ))}
        </View>
      ) : null}
      {checkHasFun(lamp.device, 'hue2') ? <HueBarSlider name={t('color_control')} value={lamp.view.hue} onSend={slide} /> : null}
    </>
  );
}

const useStyles = makeStyles((_, size) => ({
  row: { flexDirection: 'row', justifyContent: 'center', gap: size(40) },
  ring: {
    width: size(80),
    height: size(80),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(40),
    borderWidth: size(3),
    borderColor: 'transparent',
  },
  disc: { width: size(60), height: size(60), borderRadius: size(30) },
}));
