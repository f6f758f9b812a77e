import { useState, type ReactNode } from 'react';
import { Text, View, type LayoutChangeEvent, type StyleProp, type TextStyle } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';

type Props = {
  /** Shown until it is expanded. */
  numberOfLines: number;
  textStyle?: StyleProp<TextStyle>;
  iconColor?: string;
  afterExpand?: () => void;
  children: ReactNode;
};

/** The first lines of a long text, with a button that shows it whole. Give it a `key` where its text can change. */
export function ExpandableText({ numberOfLines, textStyle, iconColor, afterExpand, children }: Props) {
  const t = useText();
  const styles = useStyles();
  const { theme, size } = useTheme();
  const color = iconColor ?? theme.categoryRunOn;
  const [heights, setHeights] = useState<{ clipped?: number; whole?: number }>({});
  const [expanded, setExpanded] = useState(false);
  const measured = heights.clipped !== undefined && heights.whole !== undefined;
  const isCut = measured && heights.clipped! < heights.whole! - 1;
  const measure = (which: keyof typeof heights) => (event: LayoutChangeEvent) => {
    const { height } = event.nativeEvent.layout;
    // In the browser a covered screen is measured as 0 high.
    if (!measured && height > 0) setHeights((known) => ({ ...known, [which]: height }));
  };

  return (
    <View style={!measured && styles.unseen}>
      <Text numberOfLines={expanded ? undefined : numberOfLines} style={textStyle} onLayout={measure('clipped')}>
        {children}
      </Text>
      {measured ? null : (
        <Text aria-hidden style={[textStyle, styles.whole]} onLayout={measure('whole')}>
          {children}
        </Text>
      )}
      {isCut && !expanded ? (
        <Press
          hitSlop={size(14)}
          style={styles.key}
          onPress={() => {
            setExpanded(true);
            afterExpand?.();
          }}
        >
          <Text style={[styles.label, { color }]}>{t('expand_detail')}</Text>
          <AppIcon name="common_down" size={size(32)} color={color} />
        </Press>
      ) : null}
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  unseen: { opacity: 0 },
  whole: { position: 'absolute', left: 0, right: 0 },
  key: { height: size(60), flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: size(4) },
  label: { fontSize: size(26) },
}));
