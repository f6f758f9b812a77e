import { wheelOf } from '#/common/overlay/pickerData';
import { pickPositions } from '#/common/overlay/pickPositions';
import { joinWords } from '#/core/format/words';
import { textNow } from '#/locales/text';

export type Option = [value: string, name: string];

/** One of the options on a wheel. Undefined if the user cancels. */
export async function askOption(title: string | undefined, options: readonly Option[], current: string) {
  const start = options.findIndex(([value]) => value === current);
  const rows = await pickPositions(
    title,
    [start],
    options.map(([, name]) => name),
  );
  return options[rows?.[0] ?? -1]?.[0];
}

/** A duration on wheels of minutes and seconds, up to a whole number of minutes. */
export async function askSeconds(title: string, current: number, mostMinutes: number) {
  const seconds = wheelOf(60, (row) => joinWords(row, textNow('second')));
  const wheels = wheelOf(mostMinutes + 1, (row) => ({
    [joinWords(row, textNow('min_desc'))]: row < mostMinutes ? seconds : seconds.slice(0, 1),
  }));
  const rows = await pickPositions(title, [Math.floor(current / 60), current % 60], wheels);
  return rows?.reduce((minutes, rest) => 60 * minutes + rest);
}

/** Empty for a value that no option has. */
export const nameOf = (options: readonly Option[], current: string) => options.find(([value]) => value === current)?.[1] ?? '';
