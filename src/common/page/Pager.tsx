import { use, useEffect, useRef, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { HoldContext } from '../slide/hold';

type Props = {
  count: number;
  index: number;
  onIndex: (index: number) => void;
  page: (index: number) => ReactNode;
  /** False: only `index` turns the pages. */ swipes?: boolean;
};

/** So little of a page, as a share of its width, doesn't count as in sight. */
const SLIVER = 0.02;

/** Pages side by side. One is drawn when a swipe first brings it into sight or `index` names it, and stays. */
export function Pager({ count, index, onIndex, page, swipes = true }: Props) {
  const list = useRef<ScrollView>(null);
  const shown = useRef(index);
  /** The page that a tab asked for, until it is there: those on the way don't count. */
  const heading = useRef<number>(undefined);
  const [{ width, height }, setFrame] = useState({ width: 0, height: 0 });
  const [drawn, setDrawn] = useState<ReadonlySet<number>>(new Set([index]));
  const [held, setHeld] = useState(false);
  const holdOuter = use(HoldContext);
  const hold = (isHeld: boolean) => {
    setHeld(isHeld);
    holdOuter(isHeld);
  };

  const draw = (...pages: number[]) => {
    if (pages.some((each) => !drawn.has(each))) setDrawn(new Set([...drawn, ...pages]));
  };

  useEffect(() => {
    if (shown.current === index) return;
    shown.current = heading.current = index;
    list.current?.scrollTo({ x: index * width, animated: true });
  }, [index, width]);

  useEffect(() => {
    list.current?.scrollTo({ x: shown.current * width, animated: false });
  }, [width]);

  const follow = (offset: number) => {
    // A phone bounces past both ends.
    const place = Math.min(count - 1, Math.max(0, offset));
    const nearest = Math.round(place);
    const arrived = Math.abs(place - nearest) < 0.1;
    if (heading.current === undefined) draw(Math.floor(place + SLIVER), Math.ceil(place - SLIVER));
    else if (Math.abs(place - heading.current) < SLIVER) {
      heading.current = undefined;
      draw(nearest);
    }
    if (heading.current !== undefined || !arrived || nearest === shown.current) return;
    shown.current = nearest;
    onIndex(nearest);
  };

  return (
    <ScrollView
      ref={list}
      horizontal
      pagingEnabled
      scrollEnabled={swipes && !held}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      // In a browser a covered screen measures nothing. Its pages must outlive that.
      onLayout={({ nativeEvent: { layout } }) => layout.width > 0 && setFrame(layout)}
      // The browser tells no end of momentum, so the place itself says which page is there.
      onScroll={({ nativeEvent }) => width > 0 && follow(nativeEvent.contentOffset.x / width)}
      onTouchStart={() => (heading.current = undefined)}
      style={styles.pager}
    >
      {Array.from({ length: count }, (_, each) => (
        // With a size of its own, or lists inside don't scroll.
        <View key={each} style={{ width, height }} inert={each !== index} aria-hidden={each !== index}>
          <HoldContext value={hold}>{width > 0 && (each === index || drawn.has(each)) ? page(each) : null}</HoldContext>
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ pager: { flex: 1 } });
