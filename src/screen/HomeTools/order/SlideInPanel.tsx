import type { ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { easeOut, keyframes, MotionView, useReducedMotion } from '#/platform/motion';
import { useTheme } from '#/theme/theme';

const slide = (from: `${number}%`) => keyframes({ '0%': { transform: [{ translateY: from }] } }, { duration: 500, easing: easeOut });
const slides = { top: slide('-100%'), bottom: slide('100%') };

/** A bar that slides in from the top or the bottom edge when its screen opens. */
export function SlideInPanel({ edge, children }: { edge: 'top' | 'bottom'; children: ReactNode }) {
  const { theme } = useTheme();
  const { top, bottom, left, right } = useSafeAreaInsets();
  const calm = useReducedMotion();
  // The page's body keeps clear of a notch at the side. The bar reaches to the screen's edge, and only its buttons keep clear.
  const below = { paddingBottom: bottom, marginLeft: -left, paddingLeft: left, marginRight: -right, paddingRight: right };
  return (
    <MotionView
      style={[
        { backgroundColor: theme.dragSortBgColor, boxShadow: theme.cardShadow },
        edge === 'top' ? { paddingTop: top } : below,
        calm ? undefined : slides[edge],
      ]}
    >
      {children}
    </MotionView>
  );
}
