/** Joins words, or a number and its unit, by blanks: "5 min". Beside Chinese characters there is none: "5分钟". */
export const joinWords = (...words: (string | number)[]) => words.join(' ').replace(/([\u3400-\u9fff]) | (?=[\u3400-\u9fff])/g, '$1');

/** For texts with times. The English ones bring no blanks around their numbers: "After5min30s". */
export const spaceNumbers = (text: string) => text.replace(/[a-z](?=\d)|\d(?=[a-z])/g, '$& ');
