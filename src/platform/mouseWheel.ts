import type { Ref } from 'react';
import type { View } from 'react-native';

/** The view that takes this ref hears a mouse wheel, and nothing around it scrolls. Phones have none. */
export const useMouseWheel = (_roll: (way: number) => void): Ref<View> | undefined => undefined;
