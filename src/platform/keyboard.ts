import { Platform, type KeyboardTypeOptions } from 'react-native';

/** Keys with a minus sign and a point, which the number pad of iOS lacks. */
export const signedNumberKeyboard: KeyboardTypeOptions = Platform.OS === 'ios' ? 'numbers-and-punctuation' : 'numeric';

/** What was typed on these keys or others. In many languages number keys have a comma and no point. */
export const typedOn = (keyboard: KeyboardTypeOptions | undefined, text: string) =>
  keyboard === signedNumberKeyboard ? text.trim().replace(',', '.') : text;
