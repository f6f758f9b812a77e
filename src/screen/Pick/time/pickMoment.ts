import { pickPositions } from '#/common/overlay/pickPositions';
import { numbersOf, wheelsFrom } from './moment';

/** Lets the user choose a moment in the next years. A day beyond the month's end counts on into the next. `onTurn` follows the wheels. */
export async function pickMoment(title: string, start: number, onTurn?: (time: number) => void) {
  const wheels = wheelsFrom(new Date().getFullYear());
  const timeAt = (rows: readonly number[]) => {
    const [year = 1970, month = 1, ...rest] = rows.map((row, wheel) => wheels[wheel]?.[row] ?? 0);
    return new Date(year, month - 1, ...rest).getTime();
  };
  const rows = await pickPositions(
    title,
    numbersOf(start).map((number, wheel) => wheels[wheel]!.indexOf(number)),
    wheels,
    (turned) => onTurn?.(timeAt(turned)),
  );
  return rows && timeAt(rows);
}
