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
    /** For the `ScrollView`. */
    row: { ref, onLayout: ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width) },
    /** Of the chosen one, once it is known. */
    middle,
    /** For what stands in it. */
    onLayout:
      (each: number) =>
      ({ nativeEvent }: LayoutChangeEvent) =>
        setTabs((known) => ({ ...known, [each]: nativeEvent.layout })),
  };
}
