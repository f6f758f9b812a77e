import { runInContext } from 'node:vm';
import flags from 'react-native-reanimated/src/featureFlags/staticFlags.json';
import { callGlobal, copyInto, createEngine, stubModule, type Callback, type Engine } from './engine';
import { createPackers, oncePerThread, pack, register, unpack, type Build, type Handle } from './serializables';
import type { Timers } from './timers';

/** A value that both threads read and write. */
type Synchronizable = { cell: { value: Handle } };

const doNothing = () => {};

/**
 * The phone's UI thread. Worklets run there from their source text and get copies of what they close over, so that one which
 * calls an ordinary function fails as it does on a phone.
 */
export function createWorklets(js: Engine, timers: Timers) {
  const ui = createEngine();
  const eventHandlers = new Map<Handle, { name: string; tag: number }>();

  function callOnUi(work: unknown, ...args: unknown[]) {
    const result = (work as Callback)(...args);
    if (ui.__callMicrotasks) callGlobal(ui, '__callMicrotasks');
    return result;
  }
  const run = (worklet: Handle, ...args: unknown[]) => callOnUi(unpack(worklet, ui), ...args);
  const runSync = (worklet: Handle) => unpack(run(worklet) as Handle | undefined, js);

  const moduleFor = (thread: Engine) =>
    stubModule({
      ...createPackers('createSerializable', js),
      // Each unpacker comes as three texts: its code, its location and its source map.
      loadUnpackers: (...texts: string[]) => texts.filter((_, index) => index % 3 === 0).forEach((code) => runInContext(`(${code})()`, ui)),
      createShareable: (_hostId: number, initial: Handle, _sync: boolean, decorate: Handle) =>
        pack(oncePerThread(() => callGlobal(ui, '__shareableHostUnpacker', unpack(initial, ui), unpack(decorate, ui)))),
      createSynchronizable(value: Handle): Synchronizable {
        const cell = { value };
        const build: Build = (target) => callGlobal(target, '__synchronizableUnpacker', register({ cell }, build));
        return register({ cell }, build);
      },
      synchronizableGetDirty: ({ cell }: Synchronizable) => unpack(cell.value, thread),
      synchronizableGetBlocking: ({ cell }: Synchronizable) => unpack(cell.value, thread),
      synchronizableSetBlocking: ({ cell }: Synchronizable, value: Handle) => (cell.value = value),
      scheduleOnUI: (batch: Handle) => timers.after(() => (unpack(batch, ui) as unknown[]).forEach((work) => callOnUi(work))),
      scheduleOnRuntimeWithId: (_id: number, worklet: Handle) => timers.after(() => run(worklet)),
      runOnUISync: runSync,
      runOnRuntimeSyncWithId: (_id: number, worklet: Handle) => runSync(worklet),
      scheduleOnRN: (work: Handle, args?: Handle) =>
        timers.after(() => (unpack(work, js) as Callback)(...((unpack(args, js) ?? []) as unknown[]))),
    });

  Object.assign(ui, createPackers('_createSerializable', js), {
    __RUNTIME_KIND: 2,
    __RUNTIME_NAME: 'UI',
    __DEV__: false,
    _WORKLET: true,
    __workletsModuleProxy: moduleFor(ui),
    __nativeRequestAnimationFrame: timers.frame,
    _getAnimationTimestamp: () => performance.now(),
    _measure: () => null,
    _updateProps: doNothing,
    _dispatchCommand: doNothing,
    _setGestureState: doNothing,
    _maybeFlushUIUpdatesQueue: doNothing,
  });
  js.__reanimatedModuleProxy = stubModule({
    getStaticFeatureFlag: (name: keyof typeof flags) => flags[name],
    getSettledUpdates: () => [],
    // The worklet's handle also serves as the registration's id.
    registerEventHandler(worklet: Handle, name: string, tag: number) {
      eventHandlers.set(worklet, { name, tag });
      return worklet;
    },
    unregisterEventHandler: (worklet: Handle) => eventHandlers.delete(worklet),
  });

  return {
    module: stubModule({ installTurboModule: () => (js.__workletsModuleProxy = moduleFor(js)) }),
    /** Hands a view's event to the worklets that listen for it. */
    send: (eventName: string, event: object, viewTag: number) => {
      for (const [worklet, { name, tag }] of eventHandlers)
        if (tag === viewTag && name === eventName)
          timers.guard(() => run(worklet, performance.now(), copyInto(ui, { ...event, eventName })));
    },
  };
}
