const TIME_TAG = /\[(\d+):(\d+)(?:\.\d+)?\]/g;

export type LyricLine = { second: number; content: string };

/** The lines of an LRC text in order of time. A line with several time tags appears once for each. */
export const parseLrc = (lrc: string): LyricLine[] =>
  lrc
    .split(/\r?\n/)
    .filter((line) => line.search(TIME_TAG) === 0)
    .flatMap((line) => {
      const content = line.replace(TIME_TAG, '');
      return content ? [...line.matchAll(TIME_TAG)].map(([, min, sec]) => ({ second: 60 * Number(min) + Number(sec), content })) : [];
    })
    .sort((a, b) => a.second - b.second);

/** The line that is sung at that second: -1 before the first. */
export const lineAt = (lines: readonly LyricLine[], second: number) => lines.filter((line) => line.second <= second).length - 1;

/** A text that came in Base64, or nothing if it is damaged. */
export function decodeText(base64: string) {
  try {
    return decodeURIComponent(atob(base64).replace(/[^]/g, (byte) => `%${byte.charCodeAt(0).toString(16).padStart(2, '0')}`));
  } catch {
    return '';
  }
}
