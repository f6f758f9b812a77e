const widthOf = (letter: string) => (/[fijlrtI]/.test(letter) ? 0.33 : /[mwMW]/.test(letter) ? 0.88 : 0.57);

/** About how wide a word is, in parts of its type's size. */
export const wordWidth = (word: string) => word.split('').reduce((sum, letter) => sum + widthOf(letter), 0);
