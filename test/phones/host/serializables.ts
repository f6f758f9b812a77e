import { callGlobal, type Callback, type Engine } from './engine';

/** A value on its way between threads. It is an opaque handle, for which the host keeps a `Build`. */
export type Handle = object;

/** Builds a value anew in the given thread. */
export type Build = (thread: Engine) => unknown;

type Fields = Record<string, Handle>;

const builds = new WeakMap<Handle, Build>();

/** Makes an object the handle of what `build` gives. */
export function register<T extends Handle>(handle: T, build: Build) {
  builds.set(handle, build);
  return handle;
}

export const pack = (build: Build): Handle => register({ __serializableRef: true }, build);

export const unpack = (handle: Handle | undefined, thread: Engine) => handle && builds.get(handle)!(thread);

/** For a value that keeps its identity: it is built only once in each thread. */
export function oncePerThread(build: Build): Build {
  const built = new Map<Engine, unknown>();
  return (thread) => {
    if (!built.has(thread)) built.set(thread, build(thread));
    return built.get(thread);
  };
}

const buildArray = (items: Handle[]) => (thread: Engine) => thread.Array.from(items, (item) => unpack(item, thread));
const buildObject = (fields: Fields) => (thread: Engine) =>
  thread.Object.fromEntries(Object.entries(fields).map(([key, field]) => [key, unpack(field, thread)]));

const packAsIs = (value: unknown) => pack(() => value);
const packWorklet = (fields: Fields) => pack(oncePerThread((thread) => callGlobal(thread, '__valueUnpacker', buildObject(fields)(thread))));

/** The worklet library's functions `<prefix>String`, `<prefix>Array` and so on, which pack one kind of value each. */
export function createPackers(prefix: string, js: Engine) {
  const packers = {
    String: packAsIs,
    Number: packAsIs,
    Boolean: packAsIs,
    Undefined: packAsIs,
    HostObject: packAsIs,
    Null: () => packAsIs(null),
    Array: (items: Handle[]) => pack(buildArray(items)),
    Object: (fields: Fields, retained: boolean) => pack(retained ? oncePerThread(buildObject(fields)) : buildObject(fields)),
    Set: (items: Handle[]) => pack((thread) => new thread.Set(buildArray(items)(thread))),
    Map: (keys: Handle[], values: Handle[]) =>
      pack((thread) => new thread.Map(keys.map((key, index) => [unpack(key, thread), unpack(values[index], thread)]))),
    RegExp: (source: string, flags: string) => pack((thread) => new thread.RegExp(source, flags)),
    Worklet: packWorklet,
    Initializer: packWorklet,
    LEGACY: (fields: Fields) => (fields.__workletHash || fields.__init ? packWorklet(fields) : pack(buildObject(fields))),
    // Outside its own thread an ordinary function is a placeholder that throws when it is called.
    NonWorkletFunction(work: Callback, name = work.name) {
      const build: Build = (thread) =>
        thread === js ? work : register(callGlobal(thread, '__remoteFunctionUnpacker', name) as Handle, build);
      return pack(build);
    },
  };
  return Object.fromEntries(Object.entries(packers).map(([kind, packer]) => [prefix + kind, packer]));
}
