import { Text, View } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { makeStyles, useTheme } from '#/theme/theme';

/** The end of a row that opens a choice: what is chosen, and a plus in a circle. */
export function Chosen({ value }: { value?: string }) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  return (
    <>
      <Text numberOfLines={1} style={styles.value}>
        {value}
      </Text>
      <View style={styles.circle}>
        <AppIcon name="common_add" size={size(32)} color={theme.logo} />
      </View>
    </>
  );
}

const useStyles = makeStyles((theme, size) => ({
  value: { maxWidth: size(360), marginRight: size(10), fontSize: size(28), color: theme.listTextRight },
  circle: {
    width: size(50),
    height: size(50),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(25),
    backgroundColor: theme.cardLinearSelect,
  },
}));
