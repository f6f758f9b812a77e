import { createContext } from 'react';
import { ScrollView } from 'react-native';
import type { Props } from './HorizontalScroll';

export const InPager = createContext(false);

/** The same for the browser, which gives a finger to the innermost row by itself. */
export const HorizontalScroll = (props: Props) => <ScrollView horizontal showsHorizontalScrollIndicator={false} {...props} />;
