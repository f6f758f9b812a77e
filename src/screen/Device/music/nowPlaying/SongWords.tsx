import { Text, View } from 'react-native';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { colors } from '../colors';

/** What plays, under its record. A host that plays nothing says so once. */
export function SongWords({ title, singer }: { title: string; singer: string }) {
  const t = useText();
  const styles = useStyles();
  return (
    <View style={styles.words}>
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      {singer && singer !== t('none_song') ? (
        <Text numberOfLines={1} style={styles.singer}>
          {singer}
        </Text>
      ) : null}
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  words: { width: size(650), minHeight: size(120), alignSelf: 'center', alignItems: 'center', gap: size(20) },
  title: { maxWidth: '100%', fontSize: size(36), fontWeight: '500', color: theme.onCover },
  singer: { maxWidth: '100%', fontSize: size(24), color: theme.onCoverSub },
}));
