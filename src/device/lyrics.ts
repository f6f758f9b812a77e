const TIME_TAG = /\[(\d+):(\d+)(?:\.\d+)?\]/g;

/** The lines of an LRC text in order of time. A line with several time tags appears once for each. */
export const parseLrc = (lrc: string) =>
  lrc
    .split(/\r?\n/)
    .filter((line) => line.search(TIME_TAG) === 0)
    .flatMap((line) => {
      const content = line.replace(TIME_TAG, '');
      return content ? [...line.matchAll(TIME_TAG)].map(([, min, sec]) => ({ second: 60 * Number(min) + Number(sec), content })) : [];
    })
    .sort((a, b) => a.second - b.second);
