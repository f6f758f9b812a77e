import { pictureOf, type PictureName } from './picture';

/** Loads a picture before it is needed, so that the browser can show it without a network. */
export function keepPicture(name: PictureName) {
  const { uri } = pictureOf(name, 'dark') as { uri: string };
  new Image().src = uri;
}
