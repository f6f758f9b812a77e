import type { Scheme } from '#/theme/theme';
import type { PictureName, Source } from './picture';
import { folder, inOneFile, withLightVariant } from './served';

/** A name is its own address. One that doesn't exist fails to load, and `CommonImage` then asks without it. */
export function pictureOf(name: PictureName | undefined, scheme: Scheme): Source {
  if (!name) return require('./missing.svg');
  const file = scheme === 'light' && withLightVariant.includes(name) ? `${name}.light` : name;
  return { uri: `${process.env.EXPO_BASE_URL}/${folder}/${inOneFile.includes(file) ? `together.svg#${file}` : `${file}.svg`}` };
}
