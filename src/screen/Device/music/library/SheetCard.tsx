import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { CommonImage } from '#/common/display/CommonImage';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import type { SongRow } from '../songRow';

/** A sheet or a song as a cover with its name: in a grid, and on a panel. */
export function SheetCard({
  row,
  chosen,
  onPress,
  onLongPress,
}: {
  row: Pick<SongRow, 'title' | 'cover' | 'picture'>;
  /** Where one sheet is chosen: whether this is it. */
  chosen?: boolean;
  onPress: () => unknown;
  onLongPress?: () => void;
}) {
  const t = useText();
  const styles = useStyles();
  return (
    <Press
      role={chosen === undefined ? 'button' : 'radio'}
      aria-checked={chosen}
      style={styles.card}
      onPress={() => void onPress()}
      onLongPress={onLongPress}
    >
      <CommonImage key={row.cover} name={row.picture ?? 'music/test'} uri={row.cover} style={styles.cover} />
      {chosen ? <View style={[styles.cover, styles.chosen]} /> : null}
      <Text numberOfLines={2} style={[styles.name, chosen && styles.chosenName]}>
        {row.title || t('unknown')}
      </Text>
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  card: { width: size(218), gap: size(16) },
  cover: { width: size(218), height: size(218), borderRadius: size(30) },
  chosen: { position: 'absolute', borderWidth: size(6), borderColor: theme.logo },
  name: { maxWidth: size(210), fontSize: size(24), lineHeight: size(34), color: theme.textDefault },
  chosenName: { color: theme.categoryRunOn },
}));
