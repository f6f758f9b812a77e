import { FlashList } from '@shopify/flash-list';
import { View } from 'react-native';
import { useText } from '#/locales/text';
import { HorizontalScroll } from '#/platform/HorizontalScroll';
import { useTextScale } from '#/platform/textSize';
import { makeStyles, useTheme } from '#/theme/theme';
import { FilmCard } from './FilmCard';
import type { MovieSummary } from './movieInfo';
import { movieFace } from './movies';

const POSTER = 312;
/** Two lines. */
const TITLE = 64;

/** Films in one line that scrolls sideways. */
export function FilmShelf({ films, onPress }: { films: readonly MovieSummary[]; onPress: (film: MovieSummary) => void }) {
  const t = useText();
  const styles = useStyles();
  const { size } = useTheme();
  return (
    <View style={{ height: size(POSTER) + size(TITLE) * useTextScale() }}>
      <FlashList
        horizontal
        renderScrollComponent={HorizontalScroll}
        data={films}
        showsHorizontalScrollIndicator={false}
        keyExtractor={({ id }) => String(id)}
        contentContainerStyle={styles.films}
        renderItem={({ item }) => (
          <View style={styles.film}>
            <FilmCard face={movieFace(item, t)} onPress={() => onPress(item)} />
          </View>
        )}
      />
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  films: { paddingHorizontal: size(28) },
  film: { marginRight: size(16) },
}));
