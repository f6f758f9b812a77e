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
  /** What the device will report of it. Undefined if nothing is sent yet, as under a dragging finger, and once that is no longer awaited. */
  readonly result?: string;
  /** What it will report of earlier choices before that. */
  readonly overtaken?: readonly string[];
  /** Set if the home has told a value since the choice, which isn't shown yet. */
  readonly toldSince?: Way;
};

/** While there is a choice, it is shown. Each rule below takes a cell, and returns it as it is after an event. */
export type Cell = { readonly told?: Told; readonly choice?: Choice };

export const shownIn = ({ told, choice }: Cell) => (choice ?? told)?.value;

/** The user has chosen. */
export function choose({ told, choice: before }: Cell, choice: Choice): Cell {
  const { result, overtaken = [] } = before ?? {};
  // What is chosen twice may be reported only once.
  const isNew = result !== undefined && result !== choice.result;
  return { told, choice: { ...choice, overtaken: isNew ? [...overtaken, result] : overtaken } };
}

/**
 * The home has told a value. That ends the choice, unless the choice is newer or waits for its echo. Nor does an answer that `isEarly`: it
 * came so soon after the choice that a slow device may not have obeyed yet.
 */
export function tell(cell: Cell, told: Told, way: Way, isEarly = false): Cell {
  const { choice } = cell;
  if (cell.told && cell.told.asOf > told.asOf) return cell;
  return choice && (isEarly || choice.isEcho || choice.asOf > told.asOf) ? { told, choice: { ...choice, toldSince: way } } : { told };
}

/** The device has reported a value by itself. Who switches a lamp on and off again hears of "on" first: that doesn't end the choice of "off". */
export function hear(cell: Cell, told: Told): Cell {
  const { choice } = cell;
  const { overtaken = [] } = choice ?? {};
  const index = overtaken.indexOf(told.value);
  if (choice && index >= 0) return { told, choice: { ...choice, overtaken: overtaken.slice(index + 1), toldSince: 'pushed' } };
  const next = tell(cell, told, 'pushed');
  return choice?.isEcho?.(told.value) ? endWait(next) : next;
}

/** The echo has come, or is no longer awaited. If the device has pushed a value since the choice, and nothing newer is known, that is shown now. */
export function endWait({ told, choice }: Cell): Cell {
  if (!choice || (told && choice.toldSince === 'pushed' && told.asOf > choice.asOf)) return { told };
  return { told, choice: { ...choice, isEcho: undefined, result: undefined, overtaken: undefined } };
}

/** The choice has failed. */
export const takeBack = ({ told }: Cell): Cell => ({ told });
