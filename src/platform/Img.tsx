import { Image } from 'expo-image';
import type { ImageStyle, StyleProp } from 'react-native';

export type Props = {
  /** A phone numbers the files that come with the app; all others have addresses. */
  source: number | { uri: string };
  label?: string;
  fit: 'contain' | 'cover' | 'fill';
  /** Radius in points. */
  blur?: number;
  style?: StyleProp<ImageStyle>;
  onError?: () => void;
};

/** Draws a picture file, SVG too. */
export const Img = ({ source, label, fit, blur, style, onError }: Props) => (
  <Image source={source} alt={label} accessible={label !== undefined} contentFit={fit} blurRadius={blur} style={style} onError={onError} />
);
