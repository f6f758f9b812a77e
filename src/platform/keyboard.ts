import { Platform, type KeyboardTypeOptions } from 'react-native';

/** Keys with a minus sign and a point, which the number pad of iOS lacks. */
export const signedNumberKeyboard: KeyboardTypeOptions = Platform.OS === 'ios' ? 'numbers-and-punctuation' : 'numeric';

/** Keys for a password. On its usual ones an iPhone types curly quotes and long dashes, even where it may correct nothing. */
export const passwordKeyboard: KeyboardTypeOptions | undefined = Platform.OS === 'ios' ? 'ascii-capable' : undefined;

/** What was typed on these keys or others. In many languages number keys have a comma and no point. */
export const typedOn = (keyboard: KeyboardTypeOptions | undefined, text: string) =>
  keyboard === signedNumberKeyboard ? text.trim().replace(',', '.') : text;
