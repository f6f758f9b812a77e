import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Where the floating add button of a list starts, in points above the bottom edge. */
export const useAddButtonTop = () => 330 - useSafeAreaInsets().top;
