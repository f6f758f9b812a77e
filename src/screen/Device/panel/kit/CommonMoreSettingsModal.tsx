import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { hiddenPicker } from '#/common/overlay/picker';
import { Press } from '#/common/button/Press';
import { useText } from '#/locales/text';
import { gradient } from '#/platform/gradient';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';
import { usePageDevice } from '../../page/context';
import { PanelSheet, type Opened } from './PanelSheet';

/** The sheet behind a panel's more button, in the page's colour. Its children are widgets of the kit. */
export function CommonMoreSettingsModal({ visible, onClose, children }: Opened & { children: ReactNode }) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const t = useText();
  const { sheetColors: tint, hasBg, pageType } = usePageDevice();

  function close() {
    onClose();
    hiddenPicker();
  }

  const header = (
    <View>
      <Text role="heading" style={[styles.title, tint && styles.white]}>
        {t('more_settings')}
      </Text>
      <Press aria-label={t('close_sheet')} style={styles.close} onPress={close}>
        <AppIcon name="common_del" size={size(32)} color={tint ? theme.white : theme.text9} />
      </Press>
    </View>
  );
  return (
    <PanelSheet
      name={t('more_settings')}
      visible={visible}
      onClose={close}
      tint={tint}
      clear={hasBg && pageType !== 'commonnew_fresh_air'}
      maskStyle={hasBg && styles.shade}
      header={header}
      style={styles.sheet}
    >
      {children}
    </PanelSheet>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  sheet: { backgroundColor: theme.moreSheet, minHeight: size(600), maxHeight: size(1000) },
  shade: gradient(theme.sheetShade),
  title: {
    paddingVertical: size(30),
    paddingHorizontal: size(90),
    textAlign: 'center',
    fontSize: size(28),
    fontWeight: '500',
    color: theme.titleTextColor,
  },
  white: { color: theme.white },
  close: { position: 'absolute', top: 0, right: 0, padding: size(30) },
}));
