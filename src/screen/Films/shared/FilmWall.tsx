import { View } from 'react-native';
import { PagedList } from '#/common/list/PagedList';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import type { Page } from '#/core/loading/pager';
import type { Query } from '#/core/loading/useLoad';
import { usePages } from '#/core/loading/usePages';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { useScreenScale } from '#/theme/useScreenScale';
import { FilmCard, type FilmFace } from './FilmCard';

type Translate = ReturnType<typeof useText>;

/** A list of films as data: where it comes from, how a film looks, and what a tap on it opens. */
export type FilmList<Film> = {
  /** The plain values on which the films depend. */
  query: Query;
  /** How many rows of films are asked for at once. */
  rows: number;
  /** `number` counts from 1, `offset` from 0. */
  load: (page: { number: number; offset: number; size: number }) => Promise<Page<Film>>;
  idOf: (film: Film) => string;
  face: (film: Film, t: Translate) => FilmFace;
  open: (film: Film) => void;
};

/** Where one film is chosen from a list. */
export type ChoosingFilm<Film> = {
  /** In place of opening it. */
  onPress: (film: Film) => void;
  /** Marks the film with this id. An empty text marks none yet. */
  chosenId: string;
  /** A tap shows the film's parts before anything is chosen. */
  opensParts?: boolean;
};

type Props<Film> = {
  list: FilmList<Film>;
  /** The text in the search field. Where it isn't the one that was searched for, pulling the list down calls `search` with it. */
  typed?: { text: string; searched: string; search: (text: string) => void };
} & Partial<ChoosingFilm<Film>>;

/** As many posters as fit side by side: three on an upright phone. */
function useColumns() {
  const { size } = useTheme();
  const { safeWidth } = useScreenScale();
  return Math.max(1, Math.floor((safeWidth - size(100)) / size(214)));
}

export function FilmWall<Film>({ list, typed, onPress = list.open, chosenId, opensParts }: Props<Film>) {
  const t = useText();
  const styles = useStyles();
  const columns = useColumns();
  const size = columns * list.rows;
  const load = (number: number) => list.load({ number, offset: (number - 1) * size, size });
  const pages = usePages(load, [...list.query, size], { pageSize: size });
  const reload = async () => (typed && typed.text !== typed.searched ? typed.search(typed.text) : pages.reload());
  return (
    <View style={styles.wall}>
      <PagedList
        key={columns}
        pages={{ ...pages, reload }}
        data={pages.items}
        numColumns={columns}
        threshold={1}
        keyExtractor={(film, index) => `${list.idOf(film)} ${index}`}
        renderItem={({ item }) => (
          <View style={styles.cell}>
            <FilmCard
              face={list.face(item, t)}
              leads={chosenId === undefined || !!opensParts}
              chosen={chosenId === undefined ? undefined : list.idOf(item) === chosenId}
              onPress={() => onPress(item)}
            />
          </View>
        )}
        empty={<CommonEmptyView type="common" title={t('no_data')} />}
        contentContainerStyle={styles.content}
        showsVerticalScrollIndicator={false}
      />
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  wall: { flex: 1 },
  content: { paddingHorizontal: size(28), paddingTop: size(10) },
  cell: { minHeight: size(370), paddingBottom: size(26), alignItems: 'center' },
}));
