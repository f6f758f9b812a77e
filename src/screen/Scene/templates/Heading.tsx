import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { makeStyles } from '#/theme/theme';

/** A title between the cards of a page. Its children stand at the right. */
export function Heading({ title, children }: { title: string; children?: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.line}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {children}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  line: { marginTop: size(36), marginHorizontal: size(28), flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1, fontSize: size(28), fontWeight: '500', color: theme.title },
}));
