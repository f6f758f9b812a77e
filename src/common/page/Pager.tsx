import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useLayoutEffect, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View, type ScrollView } from 'react-native';
import { InPager, HorizontalScroll } from '#/platform/HorizontalScroll';
import { pageStop } from '#/platform/pageStop';
import { PagerLockContext } from '../slider/pagerLock';

type Props = {
  count: number;
  index: number;
  onIndex: (index: number) => void;
  page: (index: number) => ReactNode;
  /** Whether a swipe turns the pages. Otherwise only `index` does. */
  swipes?: boolean;
};

/** A page of which less than this share is visible counts as out of sight. */
const SLIVER = 0.02;

/** Pages side by side. One is drawn when a swipe first brings it into sight or `index` names it, and stays. */
export function Pager({ count, index, onIndex, page, swipes = true }: Props) {
  const list = useRef<ScrollView>(null);
  const shown = useRef(index);
  /** The page that `index` has asked for, until it is reached. Pages passed on the way are neither drawn nor reported. */
  const target = useRef<number>(undefined);
  const [{ width, height }, setFrame] = useState({ width: 0, height: 0 });
  const [drawn, setDrawn] = useState<ReadonlySet<number>>(new Set([index]));
  const [held, setHeld] = useState(false);
  const lockOuter = use(PagerLockContext);
  const isTurned = use(InPager) || (swipes && count > 1);
  const hold = (isHeld: boolean) => {
    setHeld(isHeld);
    lockOuter(isHeld);
  };

  const draw = (...pages: number[]) => {
    if (pages.some((each) => !drawn.has(each))) setDrawn(new Set([...drawn, ...pages]));
  };

  // Measured before the first drawing, so that the page comes together with what surrounds it.
  useLayoutEffect(() => {
    const { offsetWidth = 0, offsetHeight = 0 } = (list.current ?? {}) as Partial<HTMLElement>;
    if (offsetWidth > 0) setFrame({ width: offsetWidth, height: offsetHeight });
  }, []);

  const navigation = use(NavigationContext);
  useEffect(() => {
    if (shown.current === index) return;
    shown.current = target.current = index;
    // A phone may not animate what another screen covers.
    list.current?.scrollTo({ x: index * width, animated: navigation?.isFocused() ?? true });
  }, [index, width, navigation]);

  useEffect(() => {
    const toShown = () => list.current?.scrollTo({ x: shown.current * width, animated: false });
    toShown();
    // Android scrolls before it draws what was rendered with the command, so the pages still had their old width.
    const frame = requestAnimationFrame(toShown);
    return () => cancelAnimationFrame(frame);
  }, [width]);

  const follow = (offset: number) => {
    // A phone bounces past both ends.
    const position = Math.min(count - 1, Math.max(0, offset));
    const nearest = Math.round(position);
    const arrived = Math.abs(position - nearest) < 0.1;
    if (target.current === undefined) draw(Math.floor(position + SLIVER), Math.ceil(position - SLIVER));
    else if (Math.abs(position - target.current) < SLIVER) {
      target.current = undefined;
      draw(nearest);
    }
    if (target.current !== undefined || !arrived || nearest === shown.current) return;
    shown.current = nearest;
    onIndex(nearest);
  };

  return (
    <HorizontalScroll
      ref={list}
      pagingEnabled
      keyboardShouldPersistTaps="handled"
      scrollEnabled={swipes && !held}
      scrollEventThrottle={16}
      onLayout={({ nativeEvent: { layout } }) => layout.width > 0 && setFrame(layout)}
      // The browser has no event for the end of momentum, so the scroll position says which page is there.
      onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
        // When the phone is turned, the frame has its new width before the pages do, and their place means nothing.
        const isLaidOut = Math.abs(layoutMeasurement.width - width) < 1 && contentSize.width > count * width - 1;
        if (width > 0 && isLaidOut) follow(contentOffset.x / width);
      }}
      onTouchStart={() => (target.current = undefined)}
      style={styles.pager}
    >
      {Array.from({ length: count }, (_, each) => (
        // Lists inside scroll only if the page has a size of its own.
        <View key={each} collapsable={false} style={[{ width, height }, pageStop]} inert={each !== index} aria-hidden={each !== index}>
          <InPager value={isTurned}>
            <PagerLockContext value={hold}>{width > 0 && (each === index || drawn.has(each)) ? page(each) : null}</PagerLockContext>
          </InPager>
        </View>
      ))}
    </HorizontalScroll>
  );
}

const styles = StyleSheet.create({ pager: { flex: 1 } });
