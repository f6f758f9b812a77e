import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { makeStyles, useTheme } from '#/theme/theme';
import { Sample } from './Sample';

type Props<Name> = {
  title: string;
  names: readonly Name[];
  /** Of one, in design units. */
  width?: number;
  draw: (name: Name) => ReactNode;
};

/** Many things of one kind on a card, each above its name. */
export function Swatches<Name extends string>({ title, names, width = 162, draw }: Props<Name>) {
  const styles = useStyles();
  const { size } = useTheme();
  if (names.length === 0) return null;
  return (
    <Sample name={title}>
      <View style={styles.card}>
        {names.map((name) => (
          <View key={name} style={[styles.swatch, { width: size(width) }]}>
            {draw(name)}
            <Text selectable style={styles.name}>
              {name}
            </Text>
          </View>
        ))}
      </View>
    </Sample>
  );
}

const useStyles = makeStyles((theme, size) => ({
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    marginHorizontal: size(28),
    padding: size(14),
    borderRadius: size(30),
    backgroundColor: theme.cardBackground,
    boxShadow: theme.cardShadow,
  },
  swatch: { alignItems: 'center', gap: size(10), paddingVertical: size(16), paddingHorizontal: size(6) },
  name: { maxWidth: '100%', textAlign: 'center', fontSize: size(20), color: theme.listTextSub },
}));
