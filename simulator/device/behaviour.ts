import type { FunKey } from '#/service/funKey';
import type { FunValues } from '#/service/records';
import { isNestedTooDeeply } from '../nesting';
import type { Device } from '../world';

export type State = Pick<Device, 'pageType' | 'funs' | 'values' | 'inner' | 'door'>;
export type Write = { funNo: FunKey; funVal: string };

export type Step = {
  /**
   * The values that change. One for the written function replaces the value that was sent. Those of functions that the device lacks are
   * dropped.
   */
  values: FunValues;
  inner?: State['inner'];
  /** Set while the device is still changing: it is asked again after so many milliseconds. */
  again?: number;
  /** The device never comes to rest by itself, as while music plays, so nobody waits for that. */
  endless?: true;
};

/** What a device does with a write or, without one, in `ms` milliseconds. `device` is as it was before either. */
export type Behaviour = (device: State, write: Write | undefined, ms: number) => Step;

export const funOf = (device: Pick<State, 'funs'>, key: FunKey) => device.funs.find(({ funNo }) => funNo === key);

/** By a key that the app or the operator has sent. */
export const funNamed = (device: Pick<State, 'funs'>, named: string) => device.funs.find(({ funNo }) => funNo === named);

export const isOn = (value: string | undefined) => value === 'true' || value === '1';

export const numberOf = (value: string | number | undefined) => Number(value) || 0;

export const written = ({ values }: State, write: Write | undefined): FunValues =>
  write ? { ...values, [write.funNo]: write.funVal } : values;

export const towards = (from: number, to: number, by: number) => (from < to ? Math.min(from + by, to) : Math.max(from - by, to));

export function membersOf(value: string | undefined): Record<string, unknown> {
  try {
    const members = Object(JSON.parse(value ?? '')) as Record<string, unknown>;
    return isNestedTooDeeply(members) ? {} : members;
  } catch {
    return {};
  }
}
