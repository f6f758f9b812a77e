import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { makeStyles } from '#/theme/theme';

/** One component of the kit under the name by which a developer finds it. */
export function Sample({ name, children }: { name: string; children: ReactNode }) {
  const styles = useStyles();
  return (
    <View role="group" aria-label={name} style={styles.sample}>
      <Text role="heading" style={styles.name}>
        {name}
      </Text>
      {children}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  sample: { marginTop: size(40), gap: size(20) },
  name: { marginHorizontal: size(58), fontSize: size(24), color: theme.title },
}));
