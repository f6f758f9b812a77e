import { pickerShow } from './picker';
import type { PickerData } from './pickerData';

/**
 * `pickerShow` by row numbers, for wheels whose texts are translated, shortened or may repeat. A start of -1 is the first row.
 * Resolves with the confirmed rows, or undefined. `onTurn` is called for every movement and for the confirmation.
 */
export async function pickPositions(
  title: string | undefined,
  start: readonly number[],
  data: PickerData,
  onTurn?: (rows: number[]) => void,
) {
  let picked: number[] | undefined;
  const selected = start.map((position) => ({ position }));
  await pickerShow(title, selected, data, undefined, (_, confirmed, positions) => {
    if (confirmed) picked = positions;
    onTurn?.(positions);
  });
  return picked;
}
