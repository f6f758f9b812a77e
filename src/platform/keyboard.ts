import { Platform, type KeyboardTypeOptions } from 'react-native';

/** Keys with a minus sign and a point, which the number pad of iOS lacks. */
export const signedNumberKeyboard: KeyboardTypeOptions = Platform.OS === 'ios' ? 'numbers-and-punctuation' : 'numeric';

/** Keys for a password. On its usual ones an iPhone types curly quotes and long dashes, even where it may correct nothing. */
export const passwordKeyboard: KeyboardTypeOptions | undefined = Platform.OS === 'ios' ? 'ascii-capable' : undefined;

/** What was typed on these keys or others. In many languages number keys have a comma and no point. */
export const typedOn = (keyboard: KeyboardTypeOptions | undefined, text: string) =>
  keyboard === signedNumberKeyboard ? text.trim().replace(',', '.') : text;

/** Zero in Arabic, Persian, Devanagari, Bengali, Thai, Lao, Burmese and Khmer. The other digits follow it. */
const zeros = [0x660, 0x6f0, 0x966, 0x9e6, 0xe50, 0xed0, 0x1040, 0x17e0];

/** Number keys may type the digits of the phone's language, which no lock and no service can read. */
export const plainDigits = (text: string) =>
  text.replace(/[\u0660-\u17e9]/g, (sign) => {
    const zero = zeros.find((each) => sign.charCodeAt(0) >= each && sign.charCodeAt(0) < each + 10);
    return zero === undefined ? sign : String(sign.charCodeAt(0) - zero);
  });
