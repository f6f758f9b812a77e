import type { ViewStyle } from 'react-native';

/** A CSS gradient as a view's background. */
export const gradient = (css: string): ViewStyle => ({ experimental_backgroundImage: css });
