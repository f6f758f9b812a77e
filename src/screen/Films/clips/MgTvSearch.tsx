import { useState } from 'react';
import { ChipRow } from '#/common/input/ChipRow';
import { SearchFilterBar } from '#/common/input/SearchFilterBar';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { PlayerPage, useRoutePlayer } from '../../Device/panel/Player/shared/PlayerPage';
import { clipKinds, clipList } from '../shared/clips';
import { FilmWall } from '../shared/FilmWall';

const filters = [
  { field: 'kind', conditions: 'kindConditions', all: 'all_types' },
  { field: 'year', conditions: 'yearConditions', all: 'all_years' },
  { field: 'area', conditions: 'areaConditions', all: 'all_regions' },
] as const;

/** Finds clips of one kind. Every change asks anew, and only the latest question is answered. */
export default function MgTvSearch({ params }: { params: ParamsOf<'MgTvSearch'> }) {
  const { deviceId } = params;
  const t = useText();
  const player = useRoutePlayer(deviceId);
  const vodTypeId = Number(params.vodTypeId) || clipKinds[0]!.type;
  const [searchParam, setSearch] = useState('');
  // An empty text is all of them.
  const [chosen, setChosen] = useState({ kind: '', year: '', area: '' });
  const { data: conditions } = useLoad(() => ServiceApi.getClipCondition({ vodTypeId }), [vodTypeId]);
  return (
    <PlayerPage player={player}>
      <SearchFilterBar placeholderText={t('enter_search_content')} onType={setSearch} searchEnd={setSearch} />
      {conditions
        ? filters.map(({ field, conditions: values, all }) => (
            <ChipRow
              key={field}
              name={t(all)}
              options={[{ value: '', label: t(all) }, ...(conditions[values] ?? []).map((value) => ({ value, label: value }))]}
              chosen={chosen[field]}
              onPress={(value) => setChosen({ ...chosen, [field]: value })}
            />
          ))
        : null}
      <FilmWall list={clipList(deviceId, vodTypeId, { searchParam, ...chosen })} />
    </PlayerPage>
  );
}
