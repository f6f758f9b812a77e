import { useEffect, useRef, type ReactNode } from 'react';
import { ScrollView, View, type StyleProp, type ViewStyle } from 'react-native';
import { HorizontalScroll } from '#/platform/HorizontalScroll';
import { makeStyles, useTheme } from '#/theme/theme';
import { useIsWide } from '#/theme/useScreenScale';

type Props<Item> = {
  items: readonly Item[];
  button: (item: Item, index: number) => ReactNode;
  /** The item to bring to the start of the row. Each new object scrolls again. */
  target?: { key: string };
  style?: StyleProp<ViewStyle>;
};

/** The row of buttons above a list of sections, one for each. */
export function JumpRow<Item extends { key: string }>({ items, button, target, style }: Props<Item>) {
  const styles = useStyles();
  const margin = useTheme().size(useIsWide() ? 46 : 28);
  const row = useRef<ScrollView>(null);
  const buttons = useRef(new Map<string, View | null>());

  useEffect(() => {
    // Measured now: in the browser `onLayout` doesn't report a button that has only moved.
    if (target) buttons.current.get(target.key)?.measure((left) => row.current?.scrollTo({ x: left - margin, animated: true }));
  }, [target, margin]);

  return (
    <HorizontalScroll ref={row} style={[styles.row, style]} contentContainerStyle={[styles.buttons, { paddingHorizontal: margin }]}>
      {items.map((item, index) => (
        <View key={item.key} ref={(view) => void buttons.current.set(item.key, view)} collapsable={false}>
          {button(item, index)}
        </View>
      ))}
    </HorizontalScroll>
  );
}

const useStyles = makeStyles((_, size) => ({ row: { flexGrow: 0, flexShrink: 0 }, buttons: { alignItems: 'center', gap: size(20) } }));
