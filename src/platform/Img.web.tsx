import { StyleSheet } from 'react-native';
import { unstable_createElement } from 'react-native-web';
import type { Props } from './Img';

/** The same for the browser, where an `img` does what expo-image needs 13 KB for. */
export function Img({ source, label = '', fit, blur, style, onError }: Props) {
  const { uri } = source as { uri: string };
  return unstable_createElement('img', {
    src: uri,
    alt: label,
    draggable: false,
    onError,
    style: [styles.img, styles[fit], blur ? { filter: `blur(${blur}px)` } : undefined, style],
  });
}

const styles = StyleSheet.create({
  // The defaults of a `View`.
  img: { position: 'relative', flexShrink: 0 },
  contain: { objectFit: 'contain' },
  cover: { objectFit: 'cover' },
  fill: { objectFit: 'fill' },
});
