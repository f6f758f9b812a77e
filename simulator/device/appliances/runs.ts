// Appliances run for as long as real ones: to see one finish, move the clock.
import type { FunValues } from '#/service/records';
import type { State, Step } from '../behaviour';

export const MINUTE = 60_000;

/** Reports each minute that passes. `left` is what remains in milliseconds. */
export const ticking = (left: number, values: FunValues): Step => ({ values, inner: { left }, again: Math.min(MINUTE, left) });

/** What remains after `ms` more milliseconds. */
export const leftOf = ({ inner }: State, ms: number) => Math.max(0, (inner.left ?? 0) - ms);

export const minutesOf = (left: number) => Math.ceil(left / MINUTE);

export const isAmong = <Key extends string>(table: Record<Key, unknown>, key: unknown): key is Key => Object.hasOwn(table, String(key));
