import { useState } from 'react';
import { ChipRow } from '#/common/input/ChipRow';
import { SearchFilterBar } from '#/common/input/SearchFilterBar';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import type { DeviceRecord } from '#/service/records';
import { FilmWall } from './FilmWall';
import { hasClips, resourceKinds, resourceList } from './resources';

const CLIPS = 'clips';

export function ResourceLists({ player }: { player: Partial<DeviceRecord> }) {
  const t = useText();
  const [type, setType] = useState(0);
  const [typed, setTyped] = useState('');
  // Typing alone loads nothing. A change of the kind searches for the text in the field, too.
  const [search, setSearch] = useState('');
  const kinds = resourceKinds.map((kind) => ({ value: String(kind.type), label: t(kind.label) }));
  const ways = [
    { value: '0', label: t('local_movies') },
    { value: CLIPS, label: t('芒果TV') },
  ];

  function choose(value: string) {
    if (value === CLIPS) return goTo('MgTv', { deviceId: player.uuid ?? '' });
    setType(Number(value));
    setSearch(typed);
  }

  return (
    <>
      <SearchFilterBar placeholderText={t('enter_search_content')} onType={setTyped} searchEnd={setSearch} />
      <ChipRow name={t('movie')} options={hasClips(player) ? ways : kinds} chosen={String(type)} onPress={choose} />
      <FilmWall list={resourceList(player, type, search)} typed={{ text: typed, searched: search, search: setSearch }} />
    </>
  );
}
