import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { systemAlert } from '#/common/overlay/confirm';
import { toast } from '#/common/overlay/toast';
import { useLoad } from '#/core/loading/useLoad';
import { textNow, useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { useTheme } from '#/theme/theme';
import { MovieInfoApi, type MovieSummary } from '../movieInfo';
import { openMovie, ratingText, serialOf } from '../movies';
import { positionText } from './amounts';
import { FilmRow } from './FilmRow';
import { LoadedRows } from './LoadedRows';

type Props = { player: Partial<DeviceRecord> };

/** Asks first. */
export async function deleteFilm(remove: (file: { sn: string; hash: string }) => Promise<boolean>, sn: string, hash = '') {
  const agreed = await systemAlert({ content: textNow('del_tip'), okText: textNow('ok1'), danger: true });
  if (agreed && (await remove({ sn, hash }))) toast(textNow('del_success'));
}

export function PlayHistory({ player }: Props) {
  const t = useText();
  const sn = serialOf(player);
  const load = useLoad((options) => MovieInfoApi.ewatchPlayList({ sn }, options), [sn], { shows: 'films' });
  return (
    <LoadedRows
      load={load}
      idOf={({ id }) => String(id)}
      row={(film) => (
        <FilmRow
          film={film}
          lines={[t('last_wached_until', { time: positionText(film.playPosition ?? 0, t) }), film.updateTime]}
          onPress={() => openMovie(player, film.id)}
          onDelete={() => void deleteFilm(MovieInfoApi.deleteEwatchFile, sn, film.hash)}
        />
      )}
    />
  );
}

export function Favourites({ player }: Props) {
  const t = useText();
  const { theme, size } = useTheme();
  const sn = serialOf(player);
  const load = useLoad((options) => MovieInfoApi.favMovieList({ sn }, options), [sn], { shows: 'films' });

  async function cancel({ id }: MovieSummary) {
    const done = await MovieInfoApi.favMovie({ sn, movieId: id, status: 0 });
    toast(t(done ? 'favorite_canceled' : 'combined_cancel_collection_failed'));
    if (!done) load.reload();
  }

  return (
    <LoadedRows
      load={load}
      idOf={({ id }) => String(id)}
      row={(film) => (
        <FilmRow
          film={film}
          lines={[`${t('score')}: ${ratingText(film.rating) || t('none_score')}`]}
          onPress={() => openMovie(player, film.id)}
          end={
            <Press
              aria-label={`${t('collect')}: ${film.name}`}
              role="switch"
              aria-checked
              hitSlop={size(20)}
              onPress={() => void cancel(film)}
            >
              <AppIcon name="video_fav" size={size(48)} color={theme.btnD} />
            </Press>
          }
        />
      )}
    />
  );
}
