import type { TextKey } from '#/locales/text';

type Category = { id: string; label: TextKey };

/** The regions of new songs. */
export const newSongAreas: readonly Category[] = [
  { id: 'nd', label: 'mainland_china' },
  { id: 'gt', label: 'hong_kong_taiwan' },
  { id: 'eu', label: 'europe_america' },
  { id: 'k', label: 'korea' },
  { id: 'j', label: 'japan' },
];

export const cloudSingerCate: readonly Category[] = [
  { id: 'all_all', label: 'popular1' },
  { id: 'cn_man', label: 'combined_chinese_man' },
  { id: 'cn_woman', label: 'combined_chinese_women' },
  { id: 'cn_team', label: 'combined_chinese_group' },
  { id: 'k_man', label: 'combined_south_korea_man' },
  { id: 'k_woman', label: 'combined_south_korea_women' },
  { id: 'k_team', label: 'combined_south_korea_group' },
  { id: 'j_man', label: 'combined_japan_man' },
  { id: 'j_woman', label: 'combined_japan_women' },
  { id: 'j_team', label: 'combined_japan_group' },
  { id: 'eu_man', label: 'combined_europe_and_america_man' },
  { id: 'eu_woman', label: 'combined_europe_and_america_women' },
  { id: 'eu_team', label: 'combined_europe_and_america_group' },
  { id: 'c_orchestra', label: 'band' },
  { id: 'c_performer', label: 'performer' },
  { id: 'c_composer', label: 'composer' },
  { id: 'c_cantor', label: 'conductor' },
  { id: 'other_other', label: 'other' },
];
