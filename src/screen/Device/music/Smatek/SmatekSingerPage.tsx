import { useText, type TextKey } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { ChipPage, type Chip } from '../library/BrowsePage';
import { smatek } from '../library/families/smatek';
import { songsIn } from '../songRow';

/** In each area men, women and groups, which the host counts from 0. */
const areas: [area: number, labels: TextKey[]][] = [
  [200, ['mainland_male', 'mainland_female', 'mainland_group']],
  [2, ['hk_taiwan_male', 'hk_taiwan_female', 'hk_taiwan_group']],
  [3, ['korean_male', 'korean_female', 'korean_group']],
  [4, ['japanese_male', 'japanese_female', 'japanese_group']],
  [5, ['euro_american_male', 'euro_american_female', 'euro_american_group']],
];

export default function SmatekSingerPage({ params: { deviceId } }: { params: ParamsOf<'SmatekSingerPage'> }) {
  const t = useText();
  const chips = areas.flatMap(([area, labels]) =>
    labels.map((label, type): Chip => ({
      label: t(label),
      load: async (read) => {
        const singers = songsIn(await read({ funNo: 'getSingerList', area, type, genre: 1 }));
        return { items: singers.map((singer) => smatek.folderRow(deviceId, singer, 'singer')), more: false };
      },
    })),
  );
  return <ChipPage deviceId={deviceId} chips={chips} />;
}
