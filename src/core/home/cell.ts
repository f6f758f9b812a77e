// What the phone knows of one function of a device. These are pure rules: `values.ts` keeps the cells, and `control.ts` has the timers.

/** What the home has told last. */
type Told = {
  readonly value: string;
  /** The logical time of the request, or of the push. */
  readonly asOf: number;
};

/** An answer may be from before the device has taken what it was sent. What it pushes by itself is how it is now. */
type Way = 'pushed' | 'answered';

/** What the user has chosen. */
export type Choice = {
  readonly value: string;
  /** By the phone's clock. All that one tap changes has the same time, and so have the commands that are sent for it. */
  readonly chosenAt: number;
  /** What was told before this logical time is older. Infinity while the choice waits to be sent, for until then nothing can include it. */
  readonly asOf: number;
  /** Recognises the device's echo, for as long as that is awaited. */
  readonly isEcho?: (reported: string) => boolean;
  /** The home has told a value since, which isn't shown yet. */
  readonly since?: Way;
};

/** While there is a choice, it is shown. Whatever happens says only what the home has told, and whether the choice ends. */
export type Cell = { readonly told?: Told; readonly choice?: Choice };

export const shownIn = ({ told, choice }: Cell) => (choice ?? told)?.value;

/** The home has told a value. That ends the choice, unless it is newer, its echo is awaited, or an answer `isEarly`: the device may be slow. */
export function tell(cell: Cell, told: Told, since: Way, isEarly = false): Cell {
  const { choice } = cell;
  if (cell.told && cell.told.asOf > told.asOf) return cell;
  return choice && (isEarly || choice.isEcho || choice.asOf > told.asOf) ? { told, choice: { ...choice, since } } : { told };
}

/** The echo has come, or is no longer awaited. What the device has pushed since the choice counts now. */
export function endWait({ told, choice }: Cell): Cell {
  if (!choice || (told && choice.since === 'pushed' && told.asOf > choice.asOf)) return { told };
  return { told, choice: { ...choice, isEcho: undefined } };
}

/** The choice has failed. */
export const takeBack = ({ told }: Cell): Cell => ({ told });
