import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { Press } from './Press';

type Props = {
  /** Its name for a screen reader, when it shows no text. */
  label?: string;
  text?: string;
  childrenNode?: ReactNode;
  boxStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** Opacity of the background alone. */
  opacity?: number;
  iconColor?: string;
  onClick?: () => void;
  onLongPress?: () => void;
};

/** A button on a card that can be pressed itself. A press on the button doesn't press the card. */
export function StopPropagationBox({ label, text, childrenNode, boxStyle, textStyle, opacity, iconColor, onClick, onLongPress }: Props) {
  const { theme, size } = useTheme(colors);
  const { borderRadius } = StyleSheet.flatten(boxStyle) ?? {};
  const backgroundColor = iconColor ?? (opacity === 0.5 ? theme.pressedKeyPale : theme.pressedKey);
  return (
    <Press
      aria-label={label}
      hitSlop={size(20)}
      delayLongPress={500}
      style={[styles.box, boxStyle]}
      onPress={() => onClick?.()}
      onLongPress={onLongPress}
    >
      {opacity ? <View style={[StyleSheet.absoluteFill, { opacity, backgroundColor, borderRadius }]} /> : null}
      {text ? <Text style={textStyle}>{text}</Text> : childrenNode}
    </Press>
  );
}

const styles = StyleSheet.create({ box: { alignItems: 'center', justifyContent: 'center' } });
