// Numbers and texts as the lower-case hexadecimal text that all Bluetooth messages are made of.

/** A digit that is left over at the end counts as one byte. */
export const bytesOf = (hex: string): string[] => hex.match(/..?/g) ?? [];

export const wholeBytes = (hex: string) => (hex.length % 2 ? `0${hex}` : hex);

export const reverseBytes = (hex: string) => bytesOf(hex).reverse().join('');

/** A negative number is written in two's complement. The result is padded to `digits`, and never cut. */
export const intToHex = (value: number, digits = 2) => (value < 0 ? 16 ** digits + value : value).toString(16).padStart(digits, '0');

export const intToHexLittleEndian = (value: number, digits = 2) => reverseBytes(wholeBytes(intToHex(value, digits)));

/** One byte for each character, so only for texts up to U+00FF. */
export const stringToHex = (text: string) => Array.from(text, (character) => intToHex(character.charCodeAt(0))).join('');

export const stringUTF8ToHex = (text: string) => Array.from(new TextEncoder().encode(text), (byte) => intToHex(byte)).join('');
