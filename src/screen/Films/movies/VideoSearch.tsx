import type { ParamsOf } from '#/navigation/goTo';
import { PlayerPage, useRoutePlayer } from '../../Device/panel/Player/shared/PlayerPage';
import { MovieSearch } from '../shared/MovieSearch';

export default function VideoSearch({ params: { deviceId } }: { params: ParamsOf<'VideoSearch'> }) {
  const player = useRoutePlayer(deviceId);
  return (
    <PlayerPage player={player}>
      <MovieSearch player={player} />
    </PlayerPage>
  );
}
