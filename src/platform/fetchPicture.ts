import { Image } from 'expo-image';
import type { Source } from '#/img/picture';

/** Downloads a picture that will soon be drawn. The app's own are on the phone already. */
export function fetchPicture(source: Source) {
  if (typeof source === 'object') void Image.prefetch(source.uri);
}
