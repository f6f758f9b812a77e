import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { ChipRow } from '#/common/input/ChipRow';
import { SearchEntry } from '#/common/input/SearchEntry';
import { useText, type TextKey } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import type { DeviceRecord } from '#/service/records';
import { KnownPlayer } from './KnownPlayer';
import { Channels } from './library/Channels';
import { Downloads } from './library/Downloads';
import { Favourites, PlayHistory } from './library/Kept';

type Player = Partial<DeviceRecord>;

const lists: readonly { label: TextKey; draw: (player: Player) => ReactNode }[] = [
  { label: 'local_movies', draw: (player) => <Channels key="local" player={player} range={2} /> },
  { label: 'cloud_movies', draw: (player) => <Channels key="cloud" player={player} range={1} /> },
  { label: 'download_list', draw: (player) => <Downloads player={player} /> },
  { label: 'favorite_list', draw: (player) => <Favourites player={player} /> },
  { label: 'playback_record', draw: (player) => <PlayHistory player={player} /> },
];

/** All that the movie service knows of a player: films, downloads, favourites and play history. */
export function MovieLibrary({ player }: { player: Player }) {
  const t = useText();
  const [chosen, setChosen] = useState(0);
  const options = lists.map(({ label }, index) => ({ value: String(index), label: t(label) }));
  return (
    <>
      <SearchEntry alone label={t('search')} onPress={() => goTo('VideoSearch', { deviceId: player.uuid ?? '' })} />
      <ChipRow name={t('movie')} options={options} chosen={String(chosen)} onPress={(value) => setChosen(Number(value))} />
      <View style={{ flex: 1 }}>
        <KnownPlayer player={player}>{lists[chosen]?.draw(player)}</KnownPlayer>
      </View>
    </>
  );
}
