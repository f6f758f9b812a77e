import { Image } from 'expo-image';
import { Image as PlainImage, type ImageStyle, type StyleProp } from 'react-native';

export type Props = {
  /** A phone numbers the files that come with the app; all others have addresses. */
  source: number | { uri: string };
  label?: string;
  fit: 'contain' | 'cover' | 'fill';
  /** Radius in points. */
  blur?: number;
  /** It is part of a picture that the app takes of its own screen. */
  captured?: boolean;
  style?: StyleProp<ImageStyle>;
  onError?: () => void;
};

/** Draws a picture file, SVG too. */
export const Img = ({ source, label, fit, blur, captured, style, onError }: Props) =>
  captured ? (
    // expo-image keeps pictures in Android's graphics memory, from where no screenshot can be taken.
    <PlainImage source={source} alt={label} resizeMode={fit === 'fill' ? 'stretch' : fit} style={style} onError={onError} />
  ) : (
    <Image
      source={source}
      alt={label}
      accessible={label !== undefined}
      contentFit={fit}
      blurRadius={blur}
      style={style}
      onError={onError}
    />
  );
