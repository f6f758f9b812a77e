import { Text } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { makeStyles, useLook } from '#/theme/theme';

/** Looks like a search field, and opens the page that has one. */
export function SearchKey({ label, onPress }: { label: string; onPress: () => void }) {
  const styles = useStyles();
  const { theme, size } = useLook();
  return (
    <Press role="link" activeOpacity={1} style={styles.field} onPress={onPress}>
      <AppIcon name="common_search" size={size(36)} color={theme.inputIcon} />
      <Text numberOfLines={1} style={styles.label}>
        {label}
      </Text>
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  field: {
    height: size(80),
    marginHorizontal: size(28),
    marginVertical: size(20),
    paddingHorizontal: size(30),
    flexDirection: 'row',
    alignItems: 'center',
    gap: size(16),
    borderRadius: size(40),
    backgroundColor: theme.inputBackground,
    boxShadow: theme.cardShadow,
  },
  label: { fontSize: size(28), color: theme.inputPlaceHolder },
}));
