// The corner of a light's panel. These change what the bar sets, and send nothing.
import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import { Press } from '#/common/button/Press';
import { checkHasFun } from '#/device/funs';
import { decimalsOf } from '#/device/lamp/dimmers';
import { isOn } from '#/device/lamp/lamp';
import type { Channel } from '#/device/light';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import type { LampProps } from './useLamp';

type Face = [glyph: GlyphName, word: string];

/** It shows the face of its state, and is named after the second. */
function Toggle({ faces, on, faint, onChange }: { faces: [Face, Face]; on: boolean; faint?: boolean; onChange: (on: boolean) => void }) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const [glyph, word] = faces[on ? 1 : 0];
  return (
    <Press
      role="switch"
      aria-label={faces[1][1]}
      aria-checked={on}
      style={[styles.toggle, faint && styles.faint]}
      onPress={() => onChange(!on)}
    >
      <AppIcon name={glyph} size={size(40)} color={theme.textDefault} />
      <Text numberOfLines={2} style={styles.word}>
        {word}
      </Text>
    </Press>
  );
}

export function DeepToggle({ lamp, choose }: LampProps) {
  const t = useText();
  if (!checkHasFun(lamp.device, 'power_level')) return null;
  const normal: Face = ['light_common_switch', t('common1')];
  const deeply: Face = ['light_deep_switch', t('depth')];
  return <Toggle faces={[normal, deeply]} on={lamp.view.deep} faint={!isOn(lamp)} onChange={(deep) => choose({ deep })} />;
}

export function RangeToggle({ lamp, choose }: LampProps) {
  const t = useText();
  if (decimalsOf(lamp) <= 0) return null;
  const high: Face = ['light_bright_up', t('高亮度')];
  const low: Face = ['light_bright_down', t('低亮度')];
  return <Toggle faces={[high, low]} on={lamp.view.fine} faint={!isOn(lamp)} onChange={(fine) => choose({ fine })} />;
}

export function WhiteToggle({ lamp, choose }: LampProps) {
  const t = useText();
  if (!checkHasFun(lamp.device, 'rgb_w')) return null;
  const colored: Face = ['light_common_switch', 'RGB'];
  const white: Face = ['light_white_switch', t('white_light')];
  return <Toggle faces={[colored, white]} on={lamp.view.diodes} onChange={(diodes) => choose({ diodes })} />;
}

const pages = [
  ['color', 'color_control'],
  ['white', 'color_temp'],
] as const;

export const PageSwitch = ({ lamp, choose }: LampProps) =>
  checkHasFun(lamp.device, 'temp') ? <PagePicture page={lamp.view.page} onChoose={(page) => choose({ page })} /> : null;

export function PagePicture({ page, onChoose, style }: { page: Channel; onChoose: (page: Channel) => void; style?: StyleProp<ViewStyle> }) {
  const styles = useStyles();
  const t = useText();
  return (
    <View role="radiogroup" aria-label={t('mode')} style={[styles.pages, style]}>
      <CommonImage fills fit="contain" name={page === 'color' ? 'panel/light/switch_color_dark' : 'panel/light/switch_temp_dark'} />
      {pages.map(([each, name]) => (
        <Press
          key={each}
          role="radio"
          aria-label={t(name)}
          aria-checked={each === page}
          style={styles.half}
          onPress={() => onChoose(each)}
        />
      ))}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  toggle: { alignSelf: 'stretch', minHeight: size(88), paddingHorizontal: size(6), alignItems: 'center', gap: size(6) },
  faint: { opacity: 0.75 },
  word: { textAlign: 'center', fontSize: size(24), color: theme.textDefault },
  pages: { position: 'absolute', top: size(110), width: size(136), height: size(200) },
  half: { flex: 1 },
}));
