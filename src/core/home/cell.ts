// What the phone knows of one function of a device. These are pure rules: `values.ts` keeps the cells, and `control.ts` has the timers.

/** What the home has told last. */
type Told = {
  readonly value: string;
  /** The logical time (`nextTimestamp`) at which it was asked for, or came by itself. */
  readonly asOf: number;
};

/** Whether the device has reported a value by itself, or the home was asked. An answer may be from before the device has obeyed. */
type Way = 'pushed' | 'answered';

/** What the user has chosen. */
export type Choice = {
  readonly value: string;
  /** By the phone's clock. All that one `applyWrites` shows has the same time, and so have the commands that it sends. */
  readonly chosenAt: number;
  /** What was told before this logical time is older. Infinity while the choice waits to be sent, for until then nothing can include it. */
  readonly asOf: number;
  /** Recognises the device's echo, for as long as that is awaited. */
  readonly isEcho?: (reported: string) => boolean;
  /** Set if the home has told a value since the choice, which isn't shown yet. */
  readonly toldSince?: Way;
};

/** While there is a choice, it is shown. Each rule below takes a cell, and returns it as it is after an event. */
export type Cell = { readonly told?: Told; readonly choice?: Choice };

export const shownIn = ({ told, choice }: Cell) => (choice ?? told)?.value;

/**
 * The home has told a value. That ends the choice, unless the choice is newer or waits for its echo. Nor does an answer that `isEarly`: it
 * came so soon after the choice that a slow device may not have obeyed yet.
 */
export function tell(cell: Cell, told: Told, way: Way, isEarly = false): Cell {
  const { choice } = cell;
  if (cell.told && cell.told.asOf > told.asOf) return cell;
  return choice && (isEarly || choice.isEcho || choice.asOf > told.asOf) ? { told, choice: { ...choice, toldSince: way } } : { told };
}

/** The echo has come, or is no longer awaited. If the device has pushed a value since the choice, and nothing newer is known, that is shown now. */
export function endWait({ told, choice }: Cell): Cell {
  if (!choice || (told && choice.toldSince === 'pushed' && told.asOf > choice.asOf)) return { told };
  return { told, choice: { ...choice, isEcho: undefined } };
}

/** The choice has failed. */
export const takeBack = ({ told }: Cell): Cell => ({ told });
