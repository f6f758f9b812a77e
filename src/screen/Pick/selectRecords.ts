import { goBack, visit } from '#/navigation/goTo';
import type { PickOptions, PickRow } from './records/options';

export { RowKind, type PickOptions, type PickRow } from './records/options';

/**
 * Lets the user tick devices or scenes. Answers when the screen has closed: with the choice that OK confirmed, and with
 * nothing when there was none. What may fail goes into `save`, so that the screen stays and the ticks with it.
 */
export async function selectRecords<Row extends PickRow>(options: PickOptions<Row>) {
  let choice: { rows: Row[]; ids: string[]; opened: string[] } | undefined;
  await visit('CommonFilterSelectScreen', {
    // Without it, Back would close the second window and discard what its opener is editing.
    onBack: options.backClick ?? goBack,
    ...options,
    async save(rows, ids, opened) {
      // The screen hands back the very rows that `fetchAllData` gave it.
      await options.save?.(rows as Row[], ids, opened);
      choice = { rows: rows as Row[], ids, opened };
    },
  });
  return choice;
}
