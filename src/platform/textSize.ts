import { createContext, createElement, use, type Context, type ReactNode } from 'react';
import ReactNative, { AppRegistry, Platform, StyleSheet, useWindowDimensions, type TextProps } from 'react-native';

/** How many times larger than designed the system's setting may make a text. The layouts are made for this. */
const LIMIT = 1.3;

/** For what must grow with the texts in it. */
export const useTextScale = () => Math.min(useWindowDimensions().fontScale, LIMIT);

/**
 * Android limits how large letters get but not how high their lines, and its newer versions enlarge large texts less than small ones.
 * So there the app enlarges texts itself, by this number.
 */
const AndroidScale = createContext(1);
const Enlarging = ({ children }: { children?: ReactNode }) => createElement(AndroidScale, { value: useTextScale() }, children);
if (Platform.OS === 'android') AppRegistry.setWrapperComponentProvider(() => Enlarging);

/** Whether a text stands inside another one, which then gives it what its own style lacks. */
const { unstable_TextAncestorContext: InText } = ReactNative as unknown as { unstable_TextAncestorContext: Context<boolean> };
const USUAL_SIZE = 14;

function enlarged(style: TextProps['style'], scale: number, inText: boolean) {
  const { fontSize = inText ? undefined : USUAL_SIZE, lineHeight } = StyleSheet.flatten(style) ?? {};
  return [style, { fontSize: fontSize && fontSize * scale, lineHeight: lineHeight && lineHeight * scale }];
}

type Component = (props: TextProps) => ReactNode;

// React Native has no setting for all texts, and React no default props. Libraries get the limit, too.
for (const name of ['Text', 'TextInput'] as const) {
  const draw = ReactNative[name] as unknown as Component;
  function Limited(props: TextProps) {
    // `draw` calls hooks, so its result must not be kept.
    'use no memo';
    const scale = use(AndroidScale);
    if (scale === 1) return draw({ maxFontSizeMultiplier: LIMIT, ...props });
    // What stands in a text that keeps its size keeps it as well.
    if (props.allowFontScaling === false) return createElement(AndroidScale, { value: 1 }, draw(props));
    return draw({ ...props, allowFontScaling: false, style: enlarged(props.style, scale, use(InText)) });
  }
  Object.defineProperty(ReactNative, name, { value: Object.assign(Limited, draw) });
}
