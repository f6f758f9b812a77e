// The controls of tiles. Each answers to a thumb's 88 by 88, and to nothing while its list is being edited.
import type { StyleProp, ViewStyle } from 'react-native';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import { Press } from '#/common/button/Press';
import type { PictureName } from '#/img/picture';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';
import { useDisabledOperation } from './context';

type Props = { label: string | undefined; disabled?: boolean; onPress: () => void };

/** The switch in the upper right corner. Its label is the device's name. */
export function PowerButton({ label, shape, on, disabled, onPress }: Props & { shape: 'square' | 'wide'; on: boolean }) {
  const styles = useStyles();
  const inert = useDisabledOperation();
  return (
    <Press
      role="switch"
      aria-label={label}
      aria-checked={on}
      disabled={inert || disabled}
      style={[styles.key, styles.corner, styles[shape], disabled && styles.locked]}
      onPress={onPress}
    >
      <CommonImage name={on ? 'deviceunit/switch_on' : 'deviceunit/switch_off'} style={styles.picture} />
    </Press>
  );
}

type GlyphProps = Props & {
  glyph: GlyphName;
  /** Smaller and grey, beside buttons that matter more. */
  quiet?: boolean;
  style?: StyleProp<ViewStyle>;
};

export function GlyphButton({ label, glyph, quiet, disabled, style, onPress }: GlyphProps) {
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  const inert = useDisabledOperation();
  return (
    <Press aria-label={label} activeOpacity={0.5} disabled={inert || disabled} style={[styles.key, style]} onPress={onPress}>
      <AppIcon
        name={glyph}
        size={size(quiet ? 50 : 60)}
        color={quiet ? theme.quietButton : disabled ? theme.listTextRightIcon : theme.textDefault}
      />
    </Press>
  );
}

export function PictureButton({
  label,
  picture,
  style,
  onPress,
}: Omit<Props, 'disabled'> & { picture: PictureName; style?: StyleProp<ViewStyle> }) {
  const styles = useStyles();
  const inert = useDisabledOperation();
  return (
    <Press aria-label={label} activeOpacity={0.5} disabled={inert} style={[styles.key, style]} onPress={onPress}>
      <CommonImage name={picture} style={styles.picture} />
    </Press>
  );
}

const useStyles = makeStyles((_, size) => ({
  key: { width: size(88), height: size(100), alignItems: 'center', justifyContent: 'center' },
  corner: { position: 'absolute', right: size(10), width: size(120), height: size(120) },
  square: { top: size(15) },
  wide: { top: size(10) },
  locked: { opacity: 0.5 },
  picture: { width: size(60), height: size(60) },
}));
