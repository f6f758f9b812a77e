import { createContext } from 'react';
import { ScrollView } from 'react-native';
import type { Props } from './RowScroll';

export const InPager = createContext(false);

/** The same for the browser, which gives a finger to the innermost row by itself. */
export const RowScroll = (props: Props) => <ScrollView horizontal showsHorizontalScrollIndicator={false} {...props} />;
