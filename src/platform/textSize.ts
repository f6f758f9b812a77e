import ReactNative, { useWindowDimensions } from 'react-native';

/** How many times larger than designed the system's setting may make a text. The layouts are made for this. */
const LIMIT = 1.3;

/** For what must grow with the texts in it. */
export const useTextScale = () => Math.min(useWindowDimensions().fontScale, LIMIT);

type Component = (props: object) => unknown;

// React Native has no setting for all texts, and React no default props. Libraries get the limit, too.
for (const name of ['Text', 'TextInput'] as const) {
  const draw = ReactNative[name] as unknown as Component;
  const limited: Component = (props) => draw({ maxFontSizeMultiplier: LIMIT, ...props });
  Object.defineProperty(ReactNative, name, { value: Object.assign(limited, draw) });
}
