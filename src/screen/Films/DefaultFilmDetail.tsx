import { NotLoaded } from '#/common/page/NotLoaded';
import { joinWords } from '#/core/format/words';
import { applyWrites } from '#/core/home/control';
import { useLoad } from '#/core/loading/useLoad';
import { required } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { playCommand } from '#/device/playerPlay';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { PlayerPage, useRoutePlayer } from '../Device/panel/Player/shared/PlayerPage';
import { FilmPage } from './FilmPage';
import { WatchButton } from './WatchButton';

/** A film that a player has reported to the cloud. */
export default function DefaultFilmDetail({ params }: { params: ParamsOf<'DefaultFilmDetail'> }) {
  const { deviceId, movieId, checkedType = 0 } = params;
  const t = useText();
  const player = useRoutePlayer(deviceId);
  const { data, loading, reload } = useLoad(
    () => required(ServiceApi.getPlayerFileDetailDTO({ deviceId, fileId: movieId })),
    [deviceId, movieId],
  );
  if (!data)
    return (
      <PlayerPage player={player}>
        <NotLoaded loading={loading} reload={reload} />
      </PlayerPage>
    );
  const { id, title, fullPath = '', coverImg, rating = '', genre, director = '', runTime, overview, cast = '' } = data;
  return (
    <FilmPage
      player={player}
      path={fullPath}
      poster={{ picture: coverImg, score: rating }}
      title={title}
      facts={[genre, `${t('director')}: ${director}`, `${t('score')}: ${rating || t('none_score')}`]}
      actions={<WatchButton label={t('watch_now')} onPress={() => applyWrites(deviceId, playCommand.resource(Number(checkedType), id))} />}
      story={{ length: runTime ? joinWords(runTime, t('min')) : undefined, text: overview, actors: cast, actorLines: 10 }}
    />
  );
}
