import { useState } from 'react';
import { ChipRow } from '#/common/input/ChipRow';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { FilmWall } from './FilmWall';
import { posterCategories, posterList } from './posters';

export function PosterWall({ player }: { player: Partial<DeviceRecord> }) {
  const t = useText();
  const [type, setType] = useState(0);
  const options = posterCategories.map((each) => ({
    value: String(each.type),
    label: each.label === '4K' || each.label === '3D' ? each.label : t(each.label),
  }));
  return (
    <>
      <ChipRow name={t('filter')} options={options} chosen={String(type)} onPress={(value) => setType(Number(value))} />
      <FilmWall list={posterList(player, type)} />
    </>
  );
}
