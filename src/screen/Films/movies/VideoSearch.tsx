import { useState } from 'react';
import { ChipRow } from '#/common/input/ChipRow';
import { SearchFilterBar } from '#/common/input/SearchFilterBar';
import { useLoad } from '#/core/loading/useLoad';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { PlayerPage, useRoutePlayer } from '../../Device/panel/Player/shared/PlayerPage';
import { FilmWall } from '../shared/FilmWall';
import { MovieInfoApi } from '../shared/movieInfo';
import { searchList, serialOf } from '../shared/movies';
import { condOf, filterGroups } from './conditions';

const places = [
  { value: '0', label: 'combined_local_cloud' },
  { value: '1', label: 'cloud' },
  { value: '2', label: 'local' },
] as const;

/** Searches all films of a player, and narrows them by what the service offers. */
export default function VideoSearch({ params: { deviceId } }: { params: ParamsOf<'VideoSearch'> }) {
  const t = useText();
  const player = useRoutePlayer(deviceId);
  const sn = serialOf(player);
  const { data } = useLoad(() => MovieInfoApi.condList({ sn }), [sn]);
  const [typed, setTyped] = useState('');
  // Typing alone loads nothing; a changed filter takes along what stands in the field.
  const [asked, setAsked] = useState({ search: '', place: '0', chosen: {} as Record<number, string> });
  const groups = filterGroups(data?.items ?? []);
  return (
    <PlayerPage player={player}>
      <SearchFilterBar
        placeholderText={t('enter_search_content')}
        onType={setTyped}
        searchEnd={(search) => setAsked({ ...asked, search })}
      />
      {groups.length > 0 ? (
        <ChipRow
          name={t('combined_local_cloud')}
          options={places.map(({ value, label }) => ({ value, label: t(label) }))}
          chosen={asked.place}
          onPress={(place) => setAsked({ ...asked, place, search: typed })}
        />
      ) : null}
      {groups.map(({ type, all, choices }) => (
        <ChipRow
          key={type}
          name={all ? t(all) : t('filter')}
          options={[...(all ? [{ value: '', label: t(all) }] : []), ...choices.map(({ value, name }) => ({ value, label: name }))]}
          chosen={asked.chosen[type] ?? (all && '')}
          onPress={(value) => setAsked({ ...asked, chosen: { ...asked.chosen, [type]: value }, search: typed })}
        />
      ))}
      <FilmWall list={searchList(player, Number(asked.place), asked.search, condOf(asked.chosen))} />
    </PlayerPage>
  );
}
