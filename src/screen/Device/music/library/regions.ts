import type { TextKey } from '#/locales/text';

/** The music service's regions of new songs, with the tags that it knows them by. */
export const regions: readonly [tag: number, label: TextKey][] = [
  [1, 'latest'],
  [12, 'mainland_china'],
  [13, 'hong_kong_taiwan'],
  [3, 'europe_america'],
  [9, 'korea'],
  [8, 'japan'],
];
