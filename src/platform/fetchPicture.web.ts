import type { Source } from '#/img/picture';

export function fetchPicture(source: Source) {
  if (typeof source === 'object') new Image().src = source.uri;
}
