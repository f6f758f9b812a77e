import { createContext, use, useRef, useState, type Ref } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import { ScrollView as GestureScrollView } from 'react-native-gesture-handler';
import { os } from './deviceInfo';

export type Props = ScrollViewProps & { ref?: Ref<ScrollView> };

/** Whether a swipe turns a `Pager` around this place. */
export const InPager = createContext(false);

// iOS scrolls up at a tap on the clock only while a single scroll view offers that.
const defaults = { horizontal: true, showsHorizontalScrollIndicator: false, scrollsToTop: false };

/**
 * Whatever scrolls sideways. Android's scroll view takes each finger that moves a little aside, even when it has nothing to scroll, and
 * the outermost is asked first: a page would keep its list from scrolling, and a `Pager` the rows inside it. So this one stands still
 * while it has no more than fits, and inside a pager the gesture library asks it, which comes before all others.
 */
function AndroidRow({ scrollEnabled = true, onLayout, onContentSizeChange, ...props }: Props) {
  const inPager = use(InPager);
  const widths = useRef({ frame: 0, content: 0 });
  const [spills, setSpills] = useState(false);
  function measure(known: Partial<typeof widths.current>) {
    const { frame, content } = Object.assign(widths.current, known);
    setSpills(content > frame + 1);
  }
  return (
    <GestureScrollView
      {...defaults}
      {...props}
      enabled={inPager && spills}
      scrollEnabled={scrollEnabled && spills}
      onLayout={(event) => {
        measure({ frame: event.nativeEvent.layout.width });
        onLayout?.(event);
      }}
      onContentSizeChange={(width, height) => {
        measure({ content: width });
        onContentSizeChange?.(width, height);
      }}
    />
  );
}

export const HorizontalScroll = os === 'android' ? AndroidRow : (props: Props) => <ScrollView {...defaults} {...props} />;
