import { useState } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { AppIcon } from '#/common/display/AppIcon';
import { toast } from '#/common/overlay/toast';
import { NotLoaded } from '#/common/page/NotLoaded';
import { joinWords } from '#/core/format/words';
import { useLoad } from '#/core/loading/useLoad';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { PlayerPage, useRoutePlayer } from '../../Device/panel/Player/shared/PlayerPage';
import { FilmPage } from '../FilmPage';
import { FilmShelf } from '../shared/FilmShelf';
import { KnownPlayer } from '../shared/KnownPlayer';
import { factsOf, MovieInfoApi, type MovieDetailRecord } from '../shared/movieInfo';
import { movieFace, ratingText, serialOf } from '../shared/movies';
import { WatchButton } from '../WatchButton';
import { downloadState, isFavourite } from './film';
import { playMovie } from './playMovie';

/** The film and, if its file is on the way to the player, the state of the download. */
async function loadFilm(sn: string, movieId: string) {
  const film = await MovieInfoApi.movieDetail({ sn, movieId });
  if (!film) throw new Error('The service does not know this film.');
  const download = film.fileStatus === 1 && film.hash ? await MovieInfoApi.ewatchDownInfo({ sn, hash: film.hash }) : undefined;
  return { film, download };
}

/** A film that the movie service knows: to watch, to keep in mind, or to fetch onto the player. */
export default function VideoDetail({ params }: { params: ParamsOf<'VideoDetail'> }) {
  const player = useRoutePlayer(params.deviceId);
  return (
    <KnownPlayer player={player}>
      <Film player={player} firstId={params.movieId} />
    </KnownPlayer>
  );
}

function Film({ player, firstId }: { player: Partial<DeviceRecord>; firstId: string }) {
  const t = useText();
  const sn = serialOf(player);
  // A related film takes this one's place, on the same page.
  const [movieId, setMovieId] = useState(firstId);
  const { data, loading, reload, refresh } = useLoad(() => loadFilm(sn, movieId), [sn, movieId]);
  const oneAtATime = useOneAtATime();
  if (!data)
    return (
      <PlayerPage player={player}>
        <NotLoaded loading={loading} reload={reload} />
      </PlayerPage>
    );

  const { film, download } = data;
  const { title, ...poster } = movieFace(film, t);
  const favourite = isFavourite(film);
  const state = downloadState(film, download);
  const hash = download?.hash ?? film.hash ?? '';

  async function changeFavourite() {
    const done = await MovieInfoApi.favMovie({ sn, movieId: film.id, status: favourite ? 0 : 1 });
    const [worked, failed] = favourite
      ? (['favorite_canceled', 'combined_cancel_collection_failed'] as const)
      : (['collect_success', 'collect_fail'] as const);
    toast(t(done ? worked : failed), 'center');
    // Waits until the heart shows the new state. A tap before that would send the same again.
    await refresh();
  }

  async function act() {
    if (!state.does) return;
    // Not awaited: when another dialog replaces the one that `playMovie` may show, no answer ever comes.
    if (state.does === 'watch') return void playMovie(player.uuid ?? '', download?.id ?? film.id, film.playPosition);
    const done = await MovieInfoApi[state.does]({ sn, hash });
    const starts = state.does === 'addEwatchDown';
    if (done) toast(t(starts ? 'start_download' : 'operation_success'), 'center');
    else if (starts) toast(t('download_failed'), 'center');
    if (done) await refresh();
  }

  return (
    <FilmPage
      player={player}
      poster={poster}
      title={title}
      facts={[factsOf(film), `${t('rating')}: ${ratingText(film.rating) || t('none_score')}`]}
      actions={
        <>
          <Heart on={favourite} onPress={() => oneAtATime(changeFavourite)} />
          {state.label ? <WatchButton label={t(state.label)} onPress={() => oneAtATime(act)} /> : null}
        </>
      }
      story={{ length: film.timeLong ? joinWords(film.timeLong, t('min')) : undefined, text: film.movieDesc }}
      foot={<Related film={film} onPress={setMovieId} />}
    />
  );
}

function Heart({ on, onPress }: { on: boolean; onPress: () => void }) {
  const t = useText();
  const { theme, size } = useTheme();
  return (
    <Press role="switch" aria-label={t('collect')} aria-checked={on} hitSlop={size(20)} onPress={onPress}>
      <AppIcon name={on ? 'video_fav' : 'video_unfav'} size={size(48)} color={on ? theme.btnD : theme.SecondaryTextColor} />
    </Press>
  );
}

function Related({ film, onPress }: { film: MovieDetailRecord; onPress: (id: string) => void }) {
  const t = useText();
  const styles = useStyles();
  if (!film.relMovieList?.length) return null;
  return (
    <View>
      <Text style={styles.heading}>{t('related_movies')}</Text>
      <FilmShelf key={film.id} films={film.relMovieList} onPress={({ id }) => onPress(String(id))} />
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  heading: { paddingHorizontal: size(28), paddingVertical: size(20), fontSize: size(32), fontWeight: '500', color: theme.textDefault },
}));
