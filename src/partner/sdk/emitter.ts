type Listener = (payload: unknown) => void;

export function createEmitter() {
  const listeners = new Map<string, Listener[]>();
  const of = (name: string) => listeners.get(name) ?? [];
  return {
    on: (name: string, listener: Listener) => void listeners.set(name, [...of(name), listener]),
    /** Without a listener, it removes all of that event. */
    off: (name: string, listener?: Listener) => void listeners.set(name, listener ? of(name).filter((each) => each !== listener) : []),
    emit: (name: string, payload?: unknown) => of(name).forEach((listener) => listener(payload)),
  };
}

export type Emitter = ReturnType<typeof createEmitter>;

/** For a panel's own events. The SDK sends nothing on it. */
export const emitter = createEmitter();
