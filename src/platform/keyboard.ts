import { Platform } from 'react-native';

/** Keys with a minus sign and a point, which the number pad of iOS lacks. */
export const signedNumberKeyboard = Platform.OS === 'ios' ? 'numbers-and-punctuation' : 'numeric';
