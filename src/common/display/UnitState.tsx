import type { ImageStyle, StyleProp, TextStyle } from 'react-native';
import type { PictureName } from '#/img/picture';
import { AppIcon, type GlyphName } from './AppIcon';
import { CommonImage } from './CommonImage';

type ImageProps = {
  value: boolean;
  trueImage?: PictureName;
  falseImage?: PictureName;
  /** Shown whatever the state. */
  defaultImage?: PictureName;
  style?: StyleProp<ImageStyle>;
};

/** One of two pictures, by a state. */
export const UnitStateImage = ({ value, trueImage, falseImage, defaultImage, style }: ImageProps) => (
  <CommonImage name={defaultImage ?? (value ? trueImage : falseImage)} style={style} />
);

type IconProps = {
  value: boolean;
  trueName?: GlyphName;
  falseName?: GlyphName;
  /** Shown where the state has no glyph. */
  name?: GlyphName;
  trueColor?: string;
  falseColor?: string;
  /** Used whatever the state. */
  defaultColor?: string;
  size: number;
  style?: StyleProp<TextStyle>;
};

/** One of two glyphs in one of two colours, by a state. */
export const UnitStateIcon = ({ value, trueName, falseName, name, trueColor, falseColor, defaultColor, size, style }: IconProps) => (
  <AppIcon
    name={(value ? trueName : falseName) || name}
    color={defaultColor ?? (value ? trueColor : falseColor)}
    size={size}
    style={style}
  />
);
