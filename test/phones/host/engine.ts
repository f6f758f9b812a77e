import { constants, createContext, runInContext } from 'node:vm';

/** The global object of one of the phone's JavaScript threads. */
export type Engine = Pick<typeof globalThis, 'Array' | 'JSON' | 'Map' | 'Object' | 'RegExp' | 'Set'> & Record<string, unknown>;

/** A function of the bundle, whose types the host can't know. */
export type Callback = (...args: unknown[]) => unknown;

/** What Hermes has, where that is little. The rest of Node's engine is removed; React Native and Expo install their own polyfills. */
const present = {
  globalThis: `globalThis undefined NaN Infinity eval parseInt parseFloat isNaN isFinite escape unescape decodeURI decodeURIComponent
    encodeURI encodeURIComponent Object Function Array String Number Boolean Symbol BigInt Date RegExp Math JSON Intl Promise Proxy Reflect
    Map Set WeakMap WeakSet WeakRef Error AggregateError EvalError RangeError ReferenceError SyntaxError TypeError URIError ArrayBuffer
    DataView Int8Array Uint8Array Uint8ClampedArray Int16Array Uint16Array Int32Array Uint32Array Float32Array Float64Array BigInt64Array
    BigUint64Array`,
  Intl: 'Collator DateTimeFormat NumberFormat getCanonicalLocales',
  // Android also has `formatToParts`, iPhones don't.
  'Intl.DateTimeFormat.prototype': 'constructor format resolvedOptions',
  'Intl.NumberFormat.prototype': 'constructor format resolvedOptions',
  // Iterators have no `map` or `filter`.
  'Object.getPrototypeOf(Object.getPrototypeOf([].values()))': '',
};

/** What it lacks elsewhere, although this or a newer Node has it. */
const missing = {
  Array: 'fromAsync',
  'Array.prototype': 'toReversed toSorted toSpliced',
  'ArrayBuffer.prototype': 'detached maxByteLength resizable resize transfer transferToFixedLength',
  'DataView.prototype': 'getFloat16 setFloat16',
  JSON: 'isRawJSON rawJSON',
  Map: 'groupBy',
  'Map.prototype': 'getOrInsert getOrInsertComputed',
  Math: 'f16round sumPrecise',
  Object: 'groupBy',
  Promise: 'any try withResolvers',
  RegExp: 'escape',
  Symbol: 'asyncDispose dispose',
  Uint8Array: 'fromBase64 fromHex',
  'Uint8Array.prototype': 'setFromBase64 setFromHex toBase64 toHex',
  'Object.getPrototypeOf(Uint8Array.prototype)': 'toReversed toSorted with',
  'WeakMap.prototype': 'getOrInsert getOrInsertComputed',
};

export function createEngine(): Engine {
  const engine = createContext(constants.DONT_CONTEXTIFY) as Engine;
  const ownerOf = (path: string): Record<string, unknown> => runInContext(path, engine);
  for (const [path, names] of Object.entries(missing)) for (const name of names.split(' ')) delete ownerOf(path)[name];
  for (const [path, names] of Object.entries(present)) {
    const kept = names.split(/\s+/);
    const owner = ownerOf(path);
    for (const name of Object.getOwnPropertyNames(owner)) if (!kept.includes(name)) delete owner[name];
  }
  return Object.assign(engine, { global: engine, TextEncoder, atob, btoa, performance: { now: () => performance.now() } });
}

/** Copies data into an engine's own objects and arrays. Worklets refuse those of any other. */
export const copyInto = <T>(engine: Engine, data: T): T => engine.JSON.parse(JSON.stringify(data));

/** Calls a global function that the bundle has installed. */
export const callGlobal = (engine: Engine, name: string, ...args: unknown[]) => (engine[name] as Callback)(...args);

/** A native module with the given members. Any other member is an empty class when its name is capitalised, else an empty function. */
export const stubModule = (members: object = {}): object =>
  new Proxy(members, {
    get(_, name) {
      if (typeof name === 'symbol' || name in members) return Reflect.get(members, name);
      return /^[A-Z]/.test(name) ? class {} : () => {};
    },
  });
