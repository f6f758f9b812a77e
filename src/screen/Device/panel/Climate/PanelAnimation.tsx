import type { ComponentProps } from 'react';
import { Lottie } from '#/common/display/Lottie';
import { usePageDevice } from '../../page/context';

/** An animation that lines up with a panel's picture. It is drawn only while the panel is the page's front tab. */
export const PanelAnimation = (film: ComponentProps<typeof Lottie>) => (usePageDevice().hasBg ? <Lottie loop {...film} /> : null);
