import { askScreen } from '#/navigation/askScreen';
import type { PickChoice, PickOptions, PickRow } from './records/options';

export { RowKind, type PickOptions, type PickRow } from './records/options';

/** The ids of the rows that are marked as chosen. */
export const marked = (rows: readonly PickRow[] = []) => rows.flatMap(({ uuid, selected }) => (selected ? uuid : []));

/**
 * Lets the user tick devices or scenes. Answers when the screen has closed: with the choice that OK confirmed, and with
 * nothing when there was none. `opened` are the ids that were ticked at the start. What may fail goes into `save`, so that the screen stays and the ticks with it.
 */
export async function selectRecords<Row extends PickRow>({ fetchAllData, save, ...look }: PickOptions<Row>) {
  const choice = await askScreen('CommonFilterSelectScreen', look, {
    fetchAllData,
    async accepts({ rows, ids, opened }) {
      // The screen hands back the very rows that `fetchAllData` gave it.
      await save?.(rows as Row[], ids, opened);
      return true;
    },
  });
  return choice as PickChoice<Row> | undefined;
}
