import { useState } from 'react';
import { ChipRow } from '#/common/input/ChipRow';
import type { PosterEntry } from '#/core/lan/filmPlayer';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { FilmWall, type ChoosingFilm } from './FilmWall';
import { KnownPlayer } from './KnownPlayer';
import { posterCategories, posterList } from './posters';

type Props = { player: Partial<DeviceRecord>; choosing?: ChoosingFilm<PosterEntry> };

export function PosterWall({ player, choosing }: Props) {
  const t = useText();
  const [type, setType] = useState(0);
  const options = posterCategories.map((each) => ({
    value: String(each.type),
    label: each.label === '4K' || each.label === '3D' ? each.label : t(each.label),
  }));
  return (
    <>
      <ChipRow name={t('filter')} options={options} chosen={String(type)} onPress={(value) => setType(Number(value))} />
      <KnownPlayer player={player}>
        <FilmWall {...choosing} list={posterList(player, type)} />
      </KnownPlayer>
    </>
  );
}
