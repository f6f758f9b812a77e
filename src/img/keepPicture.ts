import type { PictureName } from './picture';

/** A phone has all pictures. */
export const keepPicture = (_name: PictureName) => {};
