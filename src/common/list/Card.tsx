import { View, type ViewProps } from 'react-native';
import { makeStyles } from '#/theme/theme';

/** Groups rows into one block. It keeps its own distance from the page's edges and from what stands above. */
export function Card({ style, ...rest }: ViewProps) {
  const styles = useStyles();
  return <View style={[styles.card, style]} {...rest} />;
}

const useStyles = makeStyles((theme, size) => ({
  card: {
    marginTop: size(20),
    marginHorizontal: size(28),
    paddingLeft: size(30),
    overflow: 'hidden',
    borderRadius: size(30),
    backgroundColor: theme.cardBackground,
    boxShadow: theme.cardShadow,
  },
}));
