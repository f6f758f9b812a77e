import { checkParseJson } from '#/core/format/check';
import { useText, type TextKey } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { ChipPage, type Chip } from '../library/BrowsePage';
import { backAudio } from '../library/families/backAudio';
import { songsIn } from '../songRow';

const categories: [key: string, label: TextKey][] = [
  ['all_all', 'popular1'],
  ['cn_man', 'mainland_male'],
  ['cn_woman', 'mainland_female'],
  ['cn_team', 'mainland_group'],
  ['gt_man', 'hk_taiwan_male'],
  ['gt_woman', 'hk_taiwan_female'],
  ['gt_team', 'hk_taiwan_group'],
  ['k_man', 'korean_male'],
  ['k_woman', 'korean_female'],
  ['k_team', 'korean_group'],
  ['j_man', 'japanese_male'],
  ['j_woman', 'japanese_female'],
  ['j_team', 'japanese_group'],
  ['eu_man', 'euro_american_male'],
  ['eu_woman', 'euro_american_female'],
  ['eu_team', 'euro_american_group'],
];

export default function BackSingerPage({ params: { deviceId } }: { params: ParamsOf<'BackSingerPage'> }) {
  const t = useText();
  const chips: Chip[] = categories.map(([category, label]) => ({
    label: t(label),
    load: async (read) => {
      const singers = songsIn(checkParseJson(await read({ type: 'Singer', category })).list);
      return { items: singers.map((singer) => backAudio.folderRow(deviceId, singer, 'singer')), more: false };
    },
  }));
  return <ChipPage deviceId={deviceId} chips={chips} />;
}
