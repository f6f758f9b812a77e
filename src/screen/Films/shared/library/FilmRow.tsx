import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { CommonImage } from '#/common/display/CommonImage';
import { SwipeRow } from '#/common/list/SwipeRow';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';

type Props = {
  film: { name?: string; smallPoster?: string };
  lines: readonly (string | undefined)[];
  /** Below the lines. */
  children?: ReactNode;
  /** At the row's end. */
  end?: ReactNode;
  onPress: () => void;
  /** A swipe offers to delete it. */
  onDelete?: () => void;
};

export function FilmRow({ film: { name = '', smallPoster }, lines, children, end, onPress, onDelete }: Props) {
  const t = useText();
  const styles = useStyles();
  return (
    <SwipeRow name={name} right={onDelete && [{ text: t('delete'), type: 'delete', onPress: onDelete }]} style={styles.row}>
      <View role="listitem" style={styles.line}>
        <Press style={styles.film} onPress={onPress}>
          <CommonImage key={smallPoster} name="common/test" uri={smallPoster} fit="cover" style={styles.picture} />
          <View style={styles.words}>
            <Text numberOfLines={2} style={styles.name}>
              {name || t('unknown')}
            </Text>
            {lines.map((line, index) =>
              line ? (
                <Text key={index} numberOfLines={1} style={styles.detail}>
                  {line}
                </Text>
              ) : null,
            )}
            {children}
          </View>
        </Press>
        {end}
      </View>
    </SwipeRow>
  );
}

const useStyles = makeStyles((theme, size) => ({
  row: {
    marginHorizontal: size(28),
    marginBottom: size(20),
    borderRadius: size(30),
    backgroundColor: theme.listCard,
    boxShadow: theme.cardShadow,
  },
  line: { flexDirection: 'row', alignItems: 'center', paddingRight: size(24) },
  film: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: size(24) },
  picture: { width: size(214), height: size(160) },
  words: { flex: 1, gap: size(8) },
  name: { fontSize: size(28), fontWeight: '500', color: theme.textDefault },
  detail: { fontSize: size(22), fontVariant: ['tabular-nums'], color: theme.text9 },
}));
