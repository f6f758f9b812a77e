import type { functionRows } from '#/device/functionRows';

type KeysOf<Funs> = Funs extends unknown ? keyof Funs : never;
type Listed = KeysOf<(typeof functionRows)[number]['funs']>;
type Numbered = Listed extends infer Key ? (Key extends `${infer Stem}{n}` ? `${Stem}${number}` : never) : never;
type Plain = Exclude<Listed, `${string}{n}`>;

/** The key of a function, as the table of functions spells it. */
export type FunKey = Plain | Numbered;

/** Something for each function, or for some. */
export type ByFun<Value> = { [Key in Plain]?: Value } & { [Key in Numbered]: Value };

/** A key that a device, the service or a link names. It may be one that the table lacks: such a function works all the same. */
export const toFunKey = (named: string) => named as FunKey;

/** `Object.entries`, whose keys are function keys. */
export const funEntries = <Value>(byFun: ByFun<Value>) => Object.entries<Value>(byFun) as [FunKey, Value][];
