import { useState, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { makeStyles, useTheme } from '#/theme/theme';
import { HEADER_HEIGHT } from '#/theme/useScreenScale';
import { useSidePadding } from './PageBody';

/** The row of every header, the stack's and a page's own. Its children stand at the right end. */
export function HeaderBar({ title, left, children }: { title?: ReactNode; left: ReactNode; children?: ReactNode }) {
  const styles = useStyles();
  const { size } = useTheme();
  const sides = useSidePadding();
  const [rightWidth, setRightWidth] = useState(0);
  // Both ends are equally wide, which keeps the title in the middle; a long title gives way to them.
  const end = [styles.end, { flexBasis: Math.max(size(140), rightWidth + size(20)) }];
  return (
    <View style={[styles.header, sides]}>
      <View style={[end, typeof title === 'string' && styles.left]}>{left}</View>
      {title && typeof title === 'string' ? (
        <Text role="heading" numberOfLines={2} style={styles.title}>
          {title}
        </Text>
      ) : (
        title || null
      )}
      <View style={end}>
        <View style={styles.right} onLayout={({ nativeEvent }) => setRightWidth(nativeEvent.layout.width)}>
          {children}
        </View>
      </View>
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  header: { height: size(HEADER_HEIGHT), flexDirection: 'row', alignItems: 'center' },
  end: { flexGrow: 1, flexDirection: 'row' },
  // It gives way last, where large words leave the title no room for its longest one.
  left: { flexShrink: 1, minWidth: size(100) },
  right: { marginLeft: 'auto', flexDirection: 'row', alignItems: 'center' },
  title: {
    flexShrink: 1000,
    textAlign: 'center',
    fontSize: size(30),
    // An iPhone would cut the accents of capitals off a lower line.
    lineHeight: size(36),
    fontWeight: '500',
    color: theme.titleTextColor,
  },
}));
