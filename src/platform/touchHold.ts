import type { RefObject } from 'react';
import type { View } from 'react-native';

/** While `held`, a finger on the view does not scroll the page. On a phone an active gesture sees to that by itself. */
export function useTouchHold(_view: RefObject<View | null>, _held: boolean) {}
