import { Image } from 'expo-image';
import { Image as PlainImage, type ImageStyle, type StyleProp } from 'react-native';
import { os } from './deviceInfo';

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

// Android sets itself a limit for the pictures that it keeps in memory. In bytes.
if (os === 'ios') Image.configureCache({ maxMemoryCost: 100_000_000 });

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
      // An iPhone's "Smart Invert" leaves pictures as they are, if it knows them.
      accessibilityIgnoresInvertColors
      contentFit={fit}
      // Otherwise it is decoded anew, and comes late, each time that it is shown.
      cachePolicy="memory-disk"
      blurRadius={blur}
      style={style}
      onError={onError}
    />
  );
