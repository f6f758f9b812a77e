import { createElement, type ComponentType, type ReactNode } from 'react';
import ReactNative from 'react-native';

type Name = 'Pressable' | 'ScrollView' | 'Text' | 'TextInput' | 'View';
type Draw<Props> = (props: Props) => ReactNode;

/**
 * Puts another component in the place of one of React Native's, for libraries, too. Modules that took it before keep the old one.
 * The new one may call the old one, which calls hooks: so it needs 'use no memo'.
 */
export function replaceComponent<Props extends object>(name: Name, change: (draw: Draw<Props>) => Draw<Props>) {
  const old = ReactNative[name] as unknown as ComponentType<Props>;
  const isPlain = typeof old === 'function';
  const draw = isPlain ? (old as Draw<Props>) : (props: Props) => createElement(old, props);
  Object.defineProperty(ReactNative, name, { value: Object.assign(change(draw), isPlain && old) });
}
