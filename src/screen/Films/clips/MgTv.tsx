import { useState } from 'react';
import { ChipRow } from '#/common/input/ChipRow';
import { SearchEntry } from '#/common/input/SearchEntry';
import { useText } from '#/locales/text';
import { goTo, type ParamsOf } from '#/navigation/goTo';
import { PlayerPage, useRoutePlayer } from '../../Device/panel/Player/shared/PlayerPage';
import { clipKinds, clipList } from '../shared/clips';
import { FilmWall } from '../shared/FilmWall';

/** The clip catalogue, one kind at a time. */
export default function MgTv({ params: { deviceId } }: { params: ParamsOf<'MgTv'> }) {
  const t = useText();
  const player = useRoutePlayer(deviceId);
  const [type, setType] = useState(clipKinds[0]!.type);
  const kinds = clipKinds.map((kind) => ({ value: String(kind.type), label: t(kind.label) }));
  const title = clipKinds.find((kind) => kind.type === type)?.search;
  return (
    <PlayerPage player={player}>
      <ChipRow name={t('all_types')} options={kinds} chosen={String(type)} onPress={(value) => setType(Number(value))} />
      <SearchEntry
        alone
        label={t('enter_search_content')}
        onPress={() => goTo('MgTvSearch', { deviceId, vodTypeId: type, title: title && t(title) })}
      />
      <FilmWall list={clipList(deviceId, type)} />
    </PlayerPage>
  );
}
