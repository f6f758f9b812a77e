import type { PictureName } from './picture';

/** Nothing to do: on a phone all pictures are part of the app. */
export const keepPicture = (_name: PictureName) => {};
