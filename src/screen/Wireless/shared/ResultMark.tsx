import { View } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';

/** The sign under which a procedure ends. */
export function ResultMark({ good }: { good: boolean }) {
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  return (
    <View aria-hidden style={[styles.disc, { backgroundColor: good ? theme.goodDisc : theme.badDisc }]}>
      <AppIcon name={good ? 'home_select' : 'common_del'} size={size(80)} color={good ? theme.logo : theme.badMark} />
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  disc: { width: size(160), height: size(160), borderRadius: size(80), alignItems: 'center', justifyContent: 'center' },
}));
