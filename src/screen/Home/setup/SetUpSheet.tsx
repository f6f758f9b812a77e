import { ScrollView, Text } from 'react-native';
import { systemAlert } from '#/common/overlay/confirm';
import { Sheet, type SheetProps } from '#/common/overlay/Sheet';
import { textNow } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { colors } from '../colors';

export const confirmOverwrite = () =>
  systemAlert({ title: textNow('hint'), content: textNow('confirm_apply_overwrite_local_configuration'), okText: textNow('ok1') });

/** It has the page's colour, so that cards look as they will there. */
export function SetUpSheet({ children, ...sheet }: Pick<SheetProps, 'name' | 'footer' | 'closeOnBackdrop' | 'children'>) {
  const styles = useStyles();
  return (
    <Sheet {...sheet} height={1300} style={styles.sheet}>
      <Text role="heading" style={styles.title}>
        {sheet.name}
      </Text>
      <ScrollView contentContainerStyle={styles.content}>{children}</ScrollView>
    </Sheet>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  sheet: { backgroundColor: theme.homePage },
  title: {
    padding: size(36),
    paddingBottom: size(24),
    textAlign: 'center',
    fontSize: size(32),
    fontWeight: '500',
    color: theme.titleTextColor,
  },
  content: { flexGrow: 1, paddingTop: size(8), paddingBottom: size(12) },
}));
