import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../../colors';

/** The name of what a host plays from, which opens the choice of sources, and beside it a button of the host's own. */
export function PlayerTop({ source, onPress, children }: { source: string; onPress: () => void; children?: ReactNode }) {
  const t = useText();
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  return (
    <View style={styles.top}>
      <Press aria-label={`${t('select_source')}, ${source}`} hitSlop={size(16)} style={styles.source} onPress={onPress}>
        <Text numberOfLines={1} style={styles.name}>
          {source || t('select_source')}
        </Text>
        <AppIcon name="common_next" size={size(24)} color={theme.onCoverFill} />
      </Press>
      {children}
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  top: { height: size(88), paddingHorizontal: size(20), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  source: {
    height: size(56),
    paddingLeft: size(26),
    paddingRight: size(16),
    flexDirection: 'row',
    alignItems: 'center',
    gap: size(6),
    borderRadius: size(28),
    backgroundColor: theme.onCoverRest,
  },
  name: { maxWidth: size(400), fontSize: size(26), color: theme.onCover },
}));
