import { useState } from 'react';
import { ChipRow } from '#/common/input/ChipRow';
import { SearchFilterBar } from '#/common/input/SearchFilterBar';
import { useLoad } from '#/core/loading/useLoad';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { condOf, filterGroups } from './conditions';
import { FilmWall, type ChoosingFilm } from './FilmWall';
import { KnownPlayer } from './KnownPlayer';
import { MovieInfoApi, type MovieSummary } from './movieInfo';
import { searchList, serialOf } from './movies';

const places = [
  { value: '0', label: 'combined_local_cloud' },
  { value: '1', label: 'cloud' },
  { value: '2', label: 'local' },
] as const;

const ON_PLAYER = '2';

type Props = { player: Partial<DeviceRecord>; /** Only the films on the player can be chosen. */ choosing?: ChoosingFilm<MovieSummary> };

/** Searches the films that the movie service knows of a player, and narrows them by what it offers. */
export const MovieSearch = (props: Props) => (
  <KnownPlayer player={props.player}>
    <Search {...props} />
  </KnownPlayer>
);

function Search({ player, choosing }: Props) {
  const t = useText();
  const sn = serialOf(player);
  const { data } = useLoad(() => MovieInfoApi.condList({ sn }), [sn], { retries: true });
  const [typed, setTyped] = useState('');
  const [showsFilters, showFilters] = useState(true);
  // Typing alone loads nothing. A changed filter searches for the text in the field, too.
  const [asked, setAsked] = useState({ search: '', place: choosing ? ON_PLAYER : '0', chosen: {} as Record<number, string> });
  const groups = showsFilters ? filterGroups(data?.items ?? []) : [];
  const cond = condOf(asked.chosen);
  const submit = (search: string) => setAsked({ ...asked, search });
  return (
    <>
      <SearchFilterBar
        placeholderText={t(choosing ? 'search' : 'enter_search_content')}
        onType={setTyped}
        searchEnd={submit}
        show={showsFilters}
        filtering={!!cond}
        select={choosing && (() => showFilters(!showsFilters))}
      />
      {groups.length > 0 && !choosing ? (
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
      <FilmWall
        {...choosing}
        list={searchList(player, Number(asked.place), asked.search, cond)}
        typed={{ text: typed, searched: asked.search, search: submit }}
      />
    </>
  );
}
