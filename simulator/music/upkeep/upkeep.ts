import type { FunValues } from '#/service/records';
import type { State } from '../../device/behaviour';
import type { Radio } from './radio';
import type { Device, Home } from '../../world';

/** What a written value of a function sets in motion. */
export type Chore = {
  /** The values that change at once. Undefined if this value starts nothing. */
  start: (value: string, device: State) => FunValues | undefined;
  /** Those that follow after `ms`. */
  ms?: number;
  end?: FunValues;
};

/** Reports values, at once or after some ms. */
export type Report = (funs: FunValues, delayMs?: number) => void;

/** What a kind of host does besides playing: its settings, its account, its search for stations. */
export type Upkeep = {
  /** By function key. */
  chores?: Record<string, Chore>;
  /** By a request's `type` or `funNo`. */
  answers?: Record<string, (request: Record<string, unknown>, device: Device, home: Home, report: Report) => unknown>;
  radio?: Radio;
};
