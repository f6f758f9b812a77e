import { functionRows } from './functionRows';
import type { PageType } from './kinds';

/** What we know of a function before a device tells its own. The table is large: tiles and the start do without it. */
export type FunctionFacts = {
  access: 'r' | 'w' | 'rw';
  /** Values are always text. A flag is "true" or "false", a press is "true" at each tap, a colour is "#RRGGBB". */
  form: 'flag' | 'press' | 'int' | 'number' | 'choice' | 'color' | 'text' | 'json';
  min?: number;
  max?: number;
  step?: number;
  unit?: string;
  /** The device's own entry gives range or choices; those here are defaults. */
  own?: true;
  /** Value to meaning. */
  choices?: Record<string, string>;
  /** The members of a JSON value. */
  members?: readonly string[];
};

/** `{n}` in a key stands for the number of a channel, from 1. */
export type FunctionRow<Kind = string> = { kinds: readonly Kind[]; funs: Readonly<Record<string, FunctionFacts>> };

const rows: readonly FunctionRow<PageType>[] = functionRows;

/** All that a device of a kind may have, by key. Few have them all. */
export const functionsOf = (pageType: PageType): Record<string, FunctionFacts> =>
  Object.fromEntries(rows.filter(({ kinds }) => kinds.includes(pageType)).flatMap(({ funs }) => Object.entries(funs)));
