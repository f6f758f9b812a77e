import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';
import { PanelCard } from './PanelCard';

type Props = {
  iconName: GlyphName;
  iconColor: string;
  title: string;
  titleColor?: string;
  /** A second line under the title. */
  explain?: string;
  valueText?: string;
  valueColor?: string;
  /** Stands at the end in place of the value: a switch. */
  children?: ReactNode;
};

/** A tall row that begins with a glyph, a card of its own. */
export function IconValueItem({ iconName, iconColor, title, titleColor, explain, valueText, valueColor, children }: Props) {
  const styles = useStyles();
  const { size } = useTheme();
  return (
    <PanelCard style={styles.row}>
      <AppIcon name={iconName} size={size(60)} color={iconColor} />
      <View style={styles.words}>
        <Text style={[styles.title, !!titleColor && { color: titleColor }]}>{title}</Text>
        {explain ? <Text style={styles.explain}>{explain}</Text> : null}
      </View>
      {children ?? <Text style={[styles.value, !!valueColor && { color: valueColor }]}>{valueText}</Text>}
    </PanelCard>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  row: { minHeight: size(150), flexDirection: 'row', alignItems: 'center', gap: size(30), borderRadius: size(40) },
  words: { flex: 1, gap: size(6) },
  title: { fontSize: size(30), fontVariant: ['tabular-nums'], color: theme.textDefault },
  explain: { fontSize: size(24), color: theme.listTextSub },
  value: { maxWidth: size(280), textAlign: 'right', fontSize: size(30), color: theme.text9 },
}));
