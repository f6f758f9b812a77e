import { createContext, useRef, useState, type ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PageBody } from '#/common/page/PageBody';
import { makeStyles, useTheme } from '#/theme/theme';

/** How long the page still counts as moving after a scroll event. */
const REST_MS = 150;

/** What a list of actions needs of the page around it. */
export const Scroller = createContext({
  offset: (): number => 0,
  isMoving: (): boolean => false,
  scrollTo: (_y: number) => {},
  setEnabled: (_enabled: boolean) => {},
});

/** The scrolling body of the editor and of its pickers. On a tablet it is one column in the middle. */
export function EditorScroll({ children }: { children: ReactNode }) {
  const styles = useStyles();
  const { size } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const view = useRef<ScrollView>(null);
  const offset = useRef(0);
  const scrolledAt = useRef(-Infinity);
  const [enabled, setEnabled] = useState(true);
  const scroller = {
    offset: () => offset.current,
    isMoving: () => performance.now() - scrolledAt.current < REST_MS,
    scrollTo: (y: number) => view.current?.scrollTo({ y, animated: false }),
    setEnabled,
  };
  return (
    <PageBody>
      <ScrollView
        ref={view}
        scrollEnabled={enabled}
        scrollEventThrottle={16}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingBottom: bottom + size(80) }]}
        onScroll={({ nativeEvent }) => {
          offset.current = nativeEvent.contentOffset.y;
          scrolledAt.current = performance.now();
        }}
      >
        <Scroller value={scroller}>{children}</Scroller>
      </ScrollView>
    </PageBody>
  );
}

const useStyles = makeStyles((_, size) => ({
  content: { width: '100%', maxWidth: size(1000), alignSelf: 'center' },
}));
