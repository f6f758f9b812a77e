import { Image, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { checkTrueOrFalse } from '#/core/format/check';
import { gradient } from '#/platform/gradient';
import { getButtonHitSlop, scaleSize, scaleText } from '../screen';

type GradientProps = {
  width: number;
  height: number;
  startColor: string;
  endColor: string;
  text?: string;
  borderRadius?: number;
  fontColor?: string;
  fontSize?: number;
  onPress?: () => void;
};

export function LinearGradientButton(props: GradientProps) {
  const { width, height, startColor, endColor, text, onPress } = props;
  const { borderRadius = scaleSize(15), fontColor = '#fff', fontSize = scaleSize(9) } = props;
  const fill = gradient(`linear-gradient(to bottom right, ${startColor}, ${endColor})`);
  return (
    <Press style={[styles.centred, fill, { width, height, borderRadius }]} onPress={onPress}>
      <Text style={{ color: fontColor, fontSize }}>{text}</Text>
    </Press>
  );
}

type ButtonProps = {
  /** What a screen reader calls it. */
  label?: string;
  style?: StyleProp<ViewStyle>;
  hitSlop?: number;
  /** A button that isn't visible keeps its place. */
  visible?: unknown;
  onPress?: () => void;
};

type IconProps = ButtonProps & { icon: GlyphName; size: number; color?: string; disabled?: boolean };

/** `size` is in design units, `hitSlop` in points. */
export function IconButton({
  icon,
  size,
  color = '#fff',
  label,
  style,
  hitSlop = 0,
  visible = true,
  disabled = false,
  onPress,
}: IconProps) {
  if (!checkTrueOrFalse(visible)) return <View style={{ width: scaleSize(size), height: scaleSize(size) }} />;
  return (
    <Press aria-label={label} style={style} disabled={disabled} hitSlop={getButtonHitSlop(hitSlop)} onPress={onPress}>
      <AppIcon name={icon} size={scaleText(size)} color={color} />
    </Press>
  );
}

type ImageProps = ButtonProps & { url: string; width: number; height: number };

/** All sizes are in design units. Any text makes it visible, also "false". */
export function ImageButton({ url, width, height, label, style, hitSlop = 0, visible = true, onPress }: ImageProps) {
  const size = { width: scaleSize(width), height: scaleSize(height) };
  if (!visible) return <View style={[size, style]} />;
  return (
    <Press aria-label={label} style={style} hitSlop={getButtonHitSlop(scaleSize(hitSlop))} onPress={onPress}>
      <Image source={{ uri: url }} style={size} />
    </Press>
  );
}

const styles = StyleSheet.create({ centred: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' } });
