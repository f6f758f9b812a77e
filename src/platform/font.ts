import { loadAsync } from 'expo-font';

/** Resolves when text in that family can be drawn: a phone never redraws what it drew before. */
export const loadFont = (family: string, source: number | string) => loadAsync({ [family]: source });
