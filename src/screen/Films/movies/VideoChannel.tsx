import type { ParamsOf } from '#/navigation/goTo';
import { PlayerPage, useRoutePlayer } from '../../Device/panel/Player/shared/PlayerPage';
import { FilmWall } from '../shared/FilmWall';
import { KnownPlayer } from '../shared/KnownPlayer';
import { channelList } from '../shared/movies';

/** All films of a channel. */
export default function VideoChannel({ params }: { params: ParamsOf<'VideoChannel'> }) {
  const player = useRoutePlayer(params.deviceId);
  return (
    <PlayerPage player={player}>
      <KnownPlayer player={player}>
        <FilmWall list={channelList(player, Number(params.range ?? 0), params.chanId ?? '')} />
      </KnownPlayer>
    </PlayerPage>
  );
}
