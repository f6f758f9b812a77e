import { useState } from 'react';
import { ChipRow } from '#/common/input/ChipRow';
import { SearchFilterBar } from '#/common/input/SearchFilterBar';
import { CommonListLoading } from '#/common/page/CommonListLoading';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { MovieClip } from '#/service/dodad';
import { clipList } from './clips';
import { FilmWall, type ChoosingFilm } from './FilmWall';

const filters = [
  { field: 'kind', conditions: 'kindConditions', all: 'all_types' },
  { field: 'year', conditions: 'yearConditions', all: 'all_years' },
  { field: 'area', conditions: 'areaConditions', all: 'all_regions' },
] as const;

type Props = { deviceId: string; vodTypeId: number; choosing?: ChoosingFilm<MovieClip> };

/** Finds clips of one kind. Every change asks anew, and only the latest question is answered. */
export function ClipSearch({ deviceId, vodTypeId, choosing }: Props) {
  const t = useText();
  const [searchParam, setSearch] = useState('');
  // An empty text is all of them.
  const [wanted, setWanted] = useState({ kind: '', year: '', area: '' });
  const { data: conditions, loading } = useLoad((options) => ServiceApi.getClipCondition({ vodTypeId }, options), [vodTypeId], {
    retries: true,
  });
  // Another kind of clips may not offer what was chosen for the last one.
  const offered = (field: (typeof filters)[number]['field']) => {
    const row = filters.find((each) => each.field === field)!;
    return conditions?.[row.conditions]?.includes(wanted[field]) ? wanted[field] : '';
  };
  const chosen = { kind: offered('kind'), year: offered('year'), area: offered('area') };
  const isUnsure = loading && Object.values(wanted).some(Boolean);
  return (
    <>
      <SearchFilterBar placeholderText={t('enter_search_content')} onType={setSearch} searchEnd={setSearch} />
      {conditions
        ? filters.map(({ field, conditions: values, all }) => (
            <ChipRow
              key={field}
              name={t(all)}
              options={[{ value: '', label: t(all) }, ...(conditions[values] ?? []).map((value) => ({ value, label: value }))]}
              chosen={chosen[field]}
              onPress={(value) => setWanted({ ...chosen, [field]: value })}
            />
          ))
        : null}
      {isUnsure ? <CommonListLoading /> : <FilmWall {...choosing} list={clipList(deviceId, vodTypeId, { searchParam, ...chosen })} />}
    </>
  );
}
