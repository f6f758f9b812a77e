import { Text, type TextProps } from 'react-native';

/** One line in a narrow place. Its type gets smaller, down to 60 %, where it is too long. */
export const FittingText = (props: TextProps) => <Text adjustsFontSizeToFit minimumFontScale={0.6} numberOfLines={1} {...props} />;
