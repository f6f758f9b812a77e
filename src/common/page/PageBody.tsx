import { createContext, use, useRef, type ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboardOverlap } from '#/platform/keyboardOverlap';

const InsideBody = createContext(false);

/** Padding that keeps content clear of a notch or system bar at the side. None inside a `PageBody`, which already has it. */
export function useSidePadding() {
  const { left, right } = useSafeAreaInsets();
  return use(InsideBody) ? undefined : { paddingLeft: left, paddingRight: right };
}

/** Fills a page below its header, between the side safe areas and above the keyboard. Inside another one it adds nothing. */
export function PageBody({ children }: { children: ReactNode }) {
  return use(InsideBody) ? children : <OutermostBody>{children}</OutermostBody>;
}

function OutermostBody({ children }: { children: ReactNode }) {
  const body = useRef<View>(null);
  const sides = useSidePadding();
  const paddingBottom = useKeyboardOverlap(body);
  return (
    <View ref={body} collapsable={false} style={{ flex: 1, ...sides, paddingBottom }}>
      <InsideBody value>{children}</InsideBody>
    </View>
  );
}
