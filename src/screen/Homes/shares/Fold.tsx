import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { makeStyles, useTheme } from '#/theme/theme';

type Props = { title: string; summary?: string; topLine?: boolean; open: boolean; onToggle: () => void; children: ReactNode };

/** A row that opens to show its children. */
export function Fold({ title, summary, topLine, open, onToggle, children }: Props) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  return (
    <View>
      <Press aria-expanded={open} activeOpacity={0.5} style={styles.head} onPress={() => onToggle()}>
        <ListSettingItem title={title} value={summary} topLine={topLine} style={styles.row} />
        <AppIcon name="common_down" size={size(36)} color={theme.listTextRightIcon} style={[styles.arrow, open && styles.turned]} />
      </Press>
      {open ? children : null}
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  head: { justifyContent: 'center' },
  row: { paddingRight: size(72) },
  arrow: { position: 'absolute', right: size(28) },
  turned: { transform: [{ rotate: '180deg' }] },
}));
