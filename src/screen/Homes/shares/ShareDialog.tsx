import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Button } from '#/common/button/Button';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { Portal } from '#/common/overlay/Portal';
import { Sheet } from '#/common/overlay/Sheet';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';

type Props = {
  title: string;
  /** Its share of the screen's height. */
  height: `${number}%`;
  /** Of two, the first is the quiet one. */
  buttons?: readonly { label: string; onPress: () => void }[];
  onClose: () => void;
  children: ReactNode;
};

/** The large dialog of the share screens. It shows for as long as its screen renders it. */
export function ShareDialog({ title, height, buttons = [], onClose, children }: Props) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const t = useText();
  const header = (
    <View style={styles.head}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <Press aria-label={t('cancel')} hitSlop={size(24)} onPress={() => onClose()}>
        <AppIcon name="common_close" size={size(40)} color={theme.text9} />
      </Press>
    </View>
  );
  const isPair = buttons.length > 1;
  const footer = buttons.length > 0 && (
    <View style={styles.foot}>
      {buttons.map((button, index) => (
        <Button key={button.label} {...button} small kind={isPair && index === 0 ? 'quiet' : 'main'} style={!isPair && styles.single} />
      ))}
    </View>
  );
  return (
    <Portal onClose={onClose}>
      <Sheet position="centre" name={title} header={header} footer={footer} maskStyle={styles.mask} style={[styles.box, { height }]}>
        <View style={styles.body}>{children}</View>
      </Sheet>
    </Portal>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  mask: { backgroundColor: theme.shareMask },
  box: { width: size(690) },
  head: { padding: size(30), paddingLeft: size(70), flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1, textAlign: 'center', fontSize: size(30), fontWeight: '500', color: theme.dialogTitleColor },
  body: { paddingLeft: size(30) },
  foot: { paddingVertical: size(30), flexDirection: 'row', justifyContent: 'center', gap: size(30) },
  single: { width: size(580) },
}));
