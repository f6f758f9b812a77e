// What one facility of the simulated phone consists of. They are listed in `facilities/index.ts`.
import type { Bridges } from '#/platform/bridges';
import type { Simulation } from '../simulation';
import type { Phone } from './phone';

/** One value of the phone's state. The operator page makes a control of it: a list where it has options, else a text field. */
export type Setting<Value = string | boolean> = {
  label: string;
  initial: Value;
  options?: { value: Value; label: string; /** Other settings that this option changes. */ sets?: object }[];
};

/** The first option is the initial one. */
export const choice = <const Value extends string | boolean>(
  label: string,
  ...options: [[Value, string, object?], ...[Value, string, object?][]]
): Setting<Value> => ({ label, initial: options[0][0], options: options.map(([value, label, sets]) => ({ value, label, sets })) });

export const freeText = (label: string, initial = ''): Setting<string> => ({ label, initial });

export type Operation<Call = (...args: never[]) => unknown> = {
  /** The names of its arguments, in order. The log shows these alone, and masks those whose name says that they are secret. */
  args?: string | Record<'android' | 'ios', string>;
  /** The title of the native page that it opens. A card with the logged arguments stands in for that page. */
  page?: string;
  /** The one system that has it. */
  only?: 'android' | 'ios';
  /** What it returns or throws settles the app's promise, and the app's callbacks can be called. Without it the call is only logged. */
  run?: Call;
};

/** A button on the operator page, with a text field for each name in `fields`. */
export type Action = { label: string; fields?: string[]; run: (fields: Record<string, unknown>) => void };

export type Behaviour = {
  bridges?: { [Name in keyof Bridges]?: { [Key in keyof Bridges[Name]]?: Operation<Bridges[Name][Key]> } };
  actions?: Record<string, Action>;
};

export type Facility = {
  settings?: Record<string, Setting>;
  /** Runs once for each phone. What the facility remembers, it keeps in variables of this function. */
  start?: (phone: Phone, simulation: Simulation) => Behaviour;
};
