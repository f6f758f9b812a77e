import type { PictureName } from './picture';

/** Keys come with data: one that is missing or unknown gets the fallback. */
export const pictureMap =
  (names: Readonly<Record<string, PictureName>>, fallback: PictureName) =>
  (key: string | null | undefined): PictureName =>
    (key && Object.hasOwn(names, key) && names[key]) || fallback;

/** The pictures of one folder under their own stems, in the order given. */
export const inFolder = <Folder extends string, const Stem extends string>(folder: Folder, stems: readonly Stem[]) =>
  Object.fromEntries(stems.map((stem) => [stem, `${folder}/${stem}`])) as { [Key in Stem]: `${Folder}/${Key}` };
