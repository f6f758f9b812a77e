import type { Ref } from 'react';
import type { View } from 'react-native';

/** For a view that keeps taps from what lies below it, and nothing else. `leave` takes it away. */
export const useOnlyTaps = (_leave: () => void): Ref<View> | undefined => undefined;
