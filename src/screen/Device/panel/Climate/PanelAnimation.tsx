import type { ComponentProps } from 'react';
import { Lottie } from '#/common/display/Lottie';
import { useMayMove, usePageDevice } from '../../page/context';

/** An animation that lines up with a panel's picture. It is drawn only while the panel is the page's front tab. */
export function PanelAnimation(props: ComponentProps<typeof Lottie>) {
  const paused = !useMayMove();
  return usePageDevice().hasBg ? <Lottie loop paused={paused} {...props} /> : null;
}
