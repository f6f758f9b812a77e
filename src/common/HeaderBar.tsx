import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { makeStyles } from '#/theme/theme';
import { HEADER_HEIGHT } from '#/theme/useScreenScale';

/** The row of every header, the stack's and a page's own. Its children stand at the right end. */
export function HeaderBar({ title, left, children }: { title?: string; left: ReactNode; children?: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.header}>
      <View style={styles.end}>{left}</View>
      {title ? (
        <Text role="heading" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
      ) : null}
      <View style={[styles.end, styles.rightEnd]}>{children}</View>
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  header: { height: size(HEADER_HEIGHT), flexDirection: 'row', alignItems: 'center' },
  // Both ends grow alike, which keeps the title in the middle; a long title gives way to them.
  end: { flexGrow: 1, flexBasis: 0, minWidth: size(140), flexDirection: 'row' },
  rightEnd: { alignItems: 'center', justifyContent: 'flex-end' },
  title: { flexShrink: 1, fontSize: size(30), fontWeight: '500', color: theme.titleTextColor },
}));
