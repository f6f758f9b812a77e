// What passes between the simulated phone and the page that runs the app.
import type { PhoneState } from './state';

/** Put into the page, so that the app knows its phone from the first line on. */
export type PhoneAtStart = {
  state: PhoneState;
  /** The operations that each bridge has. */
  bridges: Record<string, string[]>;
  /** The number of the last broadcast that `state` includes. */
  seen: number;
};

/** Goes to every page of a phone. They are numbered, so that a page that connects late gets what it has missed. */
export type Broadcast = { kind: 'state'; state: PhoneState } | { kind: 'event'; name: string; payload: unknown };

export type ToPage =
  | (Broadcast & { number: number })
  | { kind: 'result'; id: number; value?: unknown; error?: { message: string; code?: unknown } }
  | { kind: 'page'; title: string; fields: Record<string, unknown> }
  | { kind: 'callback'; id: number; index: number; args: unknown[] };

/** `callbacks` are the positions of the arguments that are functions. */
export type Call = { kind: 'call'; id: number; bridge: string; operation: string; args: unknown[]; callbacks: number[] };

export type FromPage = Call | { kind: 'seen'; number: number };
