import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PageBody } from '#/common/page/PageBody';
import { useWindow } from '#/platform/window';

/** Whether the window is too low for free space above the fields, as on a phone held sideways. */
export function useIsTight() {
  const { width, height } = useWindow();
  return width > height && height < 500;
}

/** Keeps fields above the keyboard, and lets the first tap reach a button while it is open. */
export function Form({ children }: { children: ReactNode }) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <PageBody>
      <ScrollView
        bounces={false}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, { paddingTop: top, paddingBottom: bottom }]}
      >
        {children}
      </ScrollView>
    </PageBody>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1, alignItems: 'center' } });
