import { createContext } from 'react';
import { Platform, type ViewStyle } from 'react-native';

/** True on a screen that another one covers. */
export const Covered = createContext(false);

/**
 * Style of a sheet that waits below another screen. With `display: 'none'` an iPhone would make that screen from the sheet's views, and leave
 * the gestures of its sliders on them.
 */
export const waiting: ViewStyle = Platform.OS === 'ios' ? { opacity: 0 } : { display: 'none' };
