import { createContext, createElement, use, type Context, type ReactNode } from 'react';
import ReactNative, { AppRegistry, Platform, StyleSheet, useWindowDimensions, type TextProps, type TextStyle } from 'react-native';
import { replaceComponent } from './replaceComponent';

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

/** What Android's "Bold text" adds to each weight. `app.config.js` has the activity tell it, for React Native doesn't know that setting. */
let boldness = 0;

if (Platform.OS === 'android')
  AppRegistry.setWrapperComponentProvider(({ initialProps }: { initialProps?: { fontWeightAdjustment?: number } }) => {
    // The second window isn't told, and goes by what the first was.
    const added = initialProps?.fontWeightAdjustment ?? boldness;
    // A very large number stands for a phone that has no such setting.
    boldness = added > 500 ? 0 : added;
    return Enlarging;
  });

/** Whether a text stands inside another one, which then gives it what its own style lacks. */
const { unstable_TextAncestorContext: InText } = ReactNative as unknown as { unstable_TextAncestorContext: Context<boolean> };
const USUAL_SIZE = 14;

function enlarged(style: TextProps['style'], scale: number, inText: boolean) {
  const { fontSize = inText ? undefined : USUAL_SIZE, lineHeight } = StyleSheet.flatten(style) ?? {};
  return [style, { fontSize: fontSize && fontSize * scale, lineHeight: lineHeight && lineHeight * scale }];
}

const namedWeights: Record<string, number> = { normal: 400, bold: 700 };

/**
 * React Native measures some texts smaller than the phone draws them, which cuts off their ends. Android makes a text bolder that has no
 * weight of its own. An iPhone leaves out a line that is higher than the rest of the text's box by any fraction, and the place on the
 * screen may take such a fraction from a box of whole points.
 */
function asMeasured(style: TextProps['style'], inText: boolean): TextProps['style'] {
  const { fontFamily, fontWeight = inText ? undefined : 400, lineHeight } = StyleSheet.flatten(style) ?? {};
  if (Platform.OS === 'ios') return lineHeight ? [style, { lineHeight: lineHeight - 0.01 }] : style;
  // The app's own fonts have a single weight: with another, the phone would take one of its own.
  if (fontFamily || !fontWeight) return style;
  const weight = Math.min(900, (namedWeights[fontWeight] ?? Number(fontWeight)) + boldness);
  return [style, { fontWeight: String(weight) as TextStyle['fontWeight'] }];
}

// React Native has no setting for all texts, and React no default props. Libraries get the limit, too.
for (const name of ['Text', 'TextInput'] as const)
  replaceComponent<TextProps>(name, (draw) => (given) => {
    'use no memo';
    const scale = use(AndroidScale);
    const inText = use(InText);
    // A field measures itself.
    const props = name === 'Text' ? { ...given, style: asMeasured(given.style, inText) } : given;
    if (scale === 1) return draw({ maxFontSizeMultiplier: LIMIT, ...props });
    // What stands in a text that keeps its size keeps it as well.
    if (props.allowFontScaling === false) return createElement(AndroidScale, { value: 1 }, draw(props));
    return draw({ ...props, allowFontScaling: false, style: enlarged(props.style, scale, inText) });
  });
