import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { makeStyles } from '#/theme/theme';

/** The card under a player's shortcuts. On a tablet it stands in the middle. `grows`: it takes the free height. */
export function PlayerCard({ grows, style, children }: { grows?: boolean; style?: StyleProp<ViewStyle>; children: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={[styles.place, grows && styles.grows]}>
      <View style={[styles.card, grows && styles.grows, style]}>{children}</View>
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  place: { paddingHorizontal: size(28), paddingBottom: size(20), alignItems: 'center' },
  card: { width: '100%', maxWidth: size(1000), borderRadius: size(30), backgroundColor: theme.listCard, boxShadow: theme.cardShadow },
  grows: { flexGrow: 1 },
}));
