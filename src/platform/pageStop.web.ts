import type { ViewStyle } from 'react-native';

/** Without it a quick swipe turns several pages in a browser. */
export const pageStop = { scrollSnapAlign: 'start', scrollSnapStop: 'always' } as ViewStyle;
