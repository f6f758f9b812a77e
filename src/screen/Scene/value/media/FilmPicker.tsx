import { useState } from 'react';
import { SearchFilterBar } from '#/common/input/SearchFilterBar';
import { confirm } from '#/common/overlay/confirm';
import { toast } from '#/common/overlay/toast';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { useDevice } from '#/core/home/useDevice';
import { PlayerLocalApi, type PosterEntry } from '#/core/lan/filmPlayer';
import { useLoad } from '#/core/loading/useLoad';
import { withLoading } from '#/core/request/call';
import { playCommand } from '#/device/playerPlay';
import { useText } from '#/locales/text';
import { FilmWall } from '#/screen/Films/shared/FilmWall';
import { MovieInfoApi } from '#/screen/Films/shared/movieInfo';
import { serialOf } from '#/screen/Films/shared/movies';
import { MovieSearch } from '#/screen/Films/shared/MovieSearch';
import { PosterWall } from '#/screen/Films/shared/PosterWall';
import { resourceList } from '#/screen/Films/shared/resources';
import type { DeviceRecord } from '#/service/records';
import { FunEditorFrame } from '../FunEditorFrame';
import { fieldsOf, textOf, type FunEditorProps } from '../request';
import { useDraft } from './useDraft';

type Props = { editor: FunEditorProps; player: DeviceRecord };

/** The device holds back other values until it has reported this one. */
const held = ([write]: ReturnType<typeof playCommand.poster>) => ({ ...write!, hold: true });

const pickers: Partial<Record<string, (props: Props) => React.ReactNode>> = { aimei_player: MoviePicker, zdplayer: PosterPicker };

/** The film that a video player is to start. */
export default function FilmPicker(editor: FunEditorProps) {
  const player = { ...useDevice(editor.deviceId, true), uuid: editor.deviceId };
  const Picker = pickers[player.pageType ?? ''] ?? ResourcePicker;
  return <Picker editor={editor} player={player} />;
}

/** Offers the films that the player reports to the cloud. */
function ResourcePicker({ editor, player }: Props) {
  const t = useText();
  const draft = useDraft(editor, editor.funVal ?? '', '请选择');
  const [search, setSearch] = useState('');
  return (
    <FunEditorFrame fills onSave={() => draft.confirm()}>
      <SearchFilterBar placeholderText={t('search')} searchEnd={setSearch} />
      <FilmWall
        list={resourceList(player, 0, search)}
        chosenId={draft.value}
        onPress={({ posterId, title }) => draft.chooseWrite(held(playCommand.resource(0, posterId)), title)}
      />
    </FunEditorFrame>
  );
}

/** Offers the films that the movie service knows. They start from the beginning. */
function MoviePicker({ editor, player }: Props) {
  const t = useText();
  const { movieId } = fieldsOf(editor.funVal);
  const known = typeof movieId === 'number' || typeof movieId === 'string' ? movieId : '';
  const start = known === '' ? '' : String(held(playCommand.movie(known)).value);
  const draft = useDraft(editor, start, '请选择影片');
  const sn = serialOf(player);
  const { data } = useLoad(async () => (sn && start ? MovieInfoApi.movieDetail({ sn, movieId: known }) : undefined), [sn]);
  return (
    <FunEditorFrame fills onSave={() => draft.confirm((draft.value === start && data?.name) || undefined)}>
      {player.properties && !sn ? (
        <CommonEmptyView type="common" title={t('no_data')} />
      ) : (
        <MovieSearch
          player={player}
          choosing={{
            chosenId: textOf(fieldsOf(draft.value).movieId),
            onPress: ({ id, name = '' }) => draft.chooseWrite(held(playCommand.movie(id)), name),
          }}
        />
      )}
    </FunEditorFrame>
  );
}

/** Offers the titles in the player's own library. */
function PosterPicker({ editor, player }: Props) {
  const t = useText();
  const { id } = fieldsOf(editor.funVal);
  const draft = useDraft(editor, textOf(id) ? editor.funVal! : '', '请选择');
  const [chosenId, setChosenId] = useState('');

  async function choose(film: PosterEntry) {
    if (!(await confirm({ content: `${t('sure_select_movie')}?` }))) return;
    let playedId = film.videoinfo?.id;
    let name = film.name ?? '';
    if (playedId === undefined) {
      const ask = PlayerLocalApi.getDetail(player.properties?.ip ?? '', film.id);
      const detail = await withLoading(true, () => ask).catch(() => undefined);
      playedId = detail?.aggregation?.aggregations?.[0]?.aggregationId;
      name = detail?.aggregation?.name || name;
    }
    if (playedId === undefined) return toast(t('operation_failed'), 'center');
    setChosenId(String(film.id));
    draft.chooseWrite(held(playCommand.poster(playedId)), name);
  }
  return (
    <FunEditorFrame fills saveText={t('ok1')} onSave={() => draft.confirm()}>
      <PosterWall player={player} choosing={{ chosenId, onPress: (film) => void choose(film) }} />
    </FunEditorFrame>
  );
}
