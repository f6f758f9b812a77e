import type { ComponentProps, ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { Halves } from '#/common/page/Halves';
import { makeStyles } from '#/theme/theme';
import { SelfButtonStrip } from './SelfButtonStrip';

/** The shortcuts stay in sight beside a remote's keys, which scroll where they don't fit. */
export function ShortcutPage({ children, ...strip }: ComponentProps<typeof SelfButtonStrip> & { children: ReactNode }) {
  const styles = useStyles();
  const keys = (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.keys}>
      {children}
    </ScrollView>
  );
  return (
    <View style={styles.page}>
      <Halves upper={<SelfButtonStrip {...strip} />} lower={keys} fills="lower" />
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  page: { flex: 1, paddingTop: size(20), overflow: 'hidden' },
  keys: { flexGrow: 1, paddingTop: size(10) },
}));
