import type { ComponentProps } from 'react';
import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '#/common/colors';
import { QrScannerView } from '#/common/input/QrScannerView';
import { HeaderBar } from '#/common/page/HeaderBar';
import { HeaderBackButton } from '#/common/page/HeaderButtons';
import { useText } from '#/locales/text';
import { useLeave } from '#/navigation/useLeave';
import { makeStyles, useTheme } from '#/theme/theme';

/** A whole screen that reads codes, for a route without the stack's header. Dark in both themes. */
export function CodeScannerPage(scanner: ComponentProps<typeof QrScannerView>) {
  const styles = useStyles();
  const t = useText();
  const { theme } = useTheme(colors);
  const { top } = useSafeAreaInsets();
  const leave = useLeave();
  const title = (
    <Text role="heading" style={styles.title}>
      {t('扫一扫')}
    </Text>
  );
  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <HeaderBar title={title} left={<HeaderBackButton color={theme.onScanner} onPress={leave} />} />
      <QrScannerView {...scanner} />
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  page: { flex: 1, backgroundColor: theme.scannerPage },
  title: { fontSize: size(30), fontWeight: '500', color: theme.onScanner },
}));
