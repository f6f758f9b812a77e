import type { Ref } from 'react';
import type { View } from 'react-native';

/** The view with this ref gets the mouse wheel's events, and nothing around it scrolls. Phones have none. */
export const useMouseWheel = (_roll: (distance: number) => void): Ref<View> | undefined => undefined;
