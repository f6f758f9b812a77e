import { useEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent, LayoutRectangle, ScrollView } from 'react-native';

/** Scrolls a row of tabs or chips until the chosen one stands in the middle, as far as it can. */
export function useChosenInMiddle(index: number) {
  const ref = useRef<ScrollView>(null);
  const [width, setWidth] = useState(0);
  const [tabs, setTabs] = useState<Readonly<Record<number, LayoutRectangle>>>({});
  const chosen = tabs[index];
  const middle = chosen && chosen.x + chosen.width / 2;

  useEffect(() => {
    if (middle !== undefined) ref.current?.scrollTo({ x: middle - width / 2, animated: true });
  }, [middle, width]);

  return {
    /** Props for the `ScrollView`. */
    row: { ref, onLayout: ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width) },
    /** Where the middle of the chosen one lies in the row, once it is measured. */
    middle,
    /** `onLayout={onLayout(index)}` for each tab or chip. */
    onLayout:
      (each: number) =>
      ({ nativeEvent }: LayoutChangeEvent) =>
        setTabs((known) => ({ ...known, [each]: nativeEvent.layout })),
  };
}
