import { createContext, use, type ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardAvoidingView } from '#/platform/KeyboardAvoidingView';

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
  const sides = useSidePadding();
  return (
    <KeyboardAvoidingView style={{ flex: 1, ...sides }}>
      <InsideBody value>{children}</InsideBody>
    </KeyboardAvoidingView>
  );
}
