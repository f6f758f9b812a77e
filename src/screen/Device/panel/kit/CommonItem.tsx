import type { ReactNode } from 'react';
import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { Press } from '#/common/button/Press';
import { makeStyles, useTheme } from '#/theme/theme';
import { PanelCard, PanelTitle } from './PanelCard';
import { useSurface } from './surface';

type Props = {
  title: string;
  content?: string;
  /** Stands at the end in place of `content`: a switch, a row of buttons. */
  children?: ReactNode;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Gives the row its arrow. */
  onPress?: () => void;
};

/** A row of a panel, a card of its own. */
export function CommonItem({ title, content, children, disabled = false, style, onPress }: Props) {
  const styles = useStyles();
  const { size } = useTheme();
  const { inSheet, value, arrow } = useSurface();
  const row = [styles.row, { minHeight: size(inSheet ? 108 : 128) }];
  const inside = (
    <>
      <PanelTitle>{title}</PanelTitle>
      <View style={styles.end}>
        {children ?? <Text style={[styles.content, { color: value }]}>{content}</Text>}
        {onPress ? <AppIcon name="common_next" size={size(32)} color={arrow} /> : null}
      </View>
    </>
  );
  return (
    <PanelCard dimmed={disabled} style={style}>
      {onPress ? (
        <Press activeOpacity={0.5} disabled={disabled} style={row} onPress={() => onPress()}>
          {inside}
        </Press>
      ) : (
        <View style={row}>{inside}</View>
      )}
    </PanelCard>
  );
}

const useStyles = makeStyles((_, size) => ({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: size(20) },
  end: { flexDirection: 'row', alignItems: 'center', gap: size(8) },
  content: { maxWidth: size(380), textAlign: 'right', fontSize: size(30) },
}));
