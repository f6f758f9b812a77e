import { runInContext } from 'node:vm';
import flags from 'react-native-reanimated/src/featureFlags/staticFlags.json';
import { callGlobal, copyInto, createEngine, stubModule, type Callback, type Engine } from './engine';
import { createPackers, oncePerThread, pack, register, unpack, type Build, type Handle } from './serializables';
import type { Timers } from './timers';
import type { View } from './views';

/** A value that both threads read and write. */
type Synchronizable = { cell: { value: Handle } };

/** Of an animation, by the style's name. */
type Keyframes = Record<string, { offset: number; value?: unknown }[] | undefined>;

/** What the host reads of an animation's settings. */
type Settings = { iterationCount?: number; playState?: string };
type AnimationUpdates = { animationNames?: string[]; newAnimationSettings?: [Settings]; settingsUpdates?: [Settings] };

const ENDLESS = -1;

const doNothing = () => {};

/**
 * The phone's UI thread. Worklets run there from their source text and get copies of what they close over, so that one which
 * calls an ordinary function fails as it does on a phone.
 */
export function createWorklets(js: Engine, timers: Timers, fail: (error: unknown) => void) {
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
  const keyframes = new Map<string, Keyframes>();
  /** By the tag of their view, which has one at most. */
  const animations = new Map<number, Settings>();
  const transitions: [property: string, from: unknown, to: unknown][] = [];
  js.__reanimatedModuleProxy = stubModule({
    registerCSSKeyframes: (name: string, _component: string, { propKeyframes }: { propKeyframes: Keyframes }) =>
      keyframes.set(name, propKeyframes),
    // The view has been mounted by now, and may be on the screen for a frame before its animation begins.
    applyCSSAnimations(view: View, _component: string, { animationNames = [], newAnimationSettings, settingsUpdates }: AnimationUpdates) {
      animations.set(view.tag, { ...animations.get(view.tag), ...newAnimationSettings?.[0], ...settingsUpdates?.[0] });
      for (const name of animationNames) {
        const first = keyframes.get(name)?.opacity?.find(({ offset }) => offset === 0);
        if (first && first.value !== (view.props.opacity ?? 1))
          fail(`A view flashes before its animation begins: ${JSON.stringify(first)}`);
      }
    },
    unregisterCSSAnimations: (tag: number) => animations.delete(tag),
    runCSSTransition(_view: View, changes: Record<string, { value: [from: unknown, to: unknown] }>) {
      for (const [name, { value }] of Object.entries(changes)) transitions.push([name, ...value]);
    },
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
    /** What has changed softly. */
    transitions,
    /** Whether a view goes on moving until it is told to stop, seen or not. */
    movesOn({ tag }: View) {
      const { iterationCount, playState } = animations.get(tag) ?? {};
      return iterationCount === ENDLESS && playState === 'running';
    },
    /** Hands a view's event to the worklets that listen for it. */
    send: (eventName: string, event: object, viewTag: number) => {
      for (const [worklet, { name, tag }] of eventHandlers)
        if (tag === viewTag && name === eventName)
          timers.guard(() => run(worklet, performance.now(), copyInto(ui, { ...event, eventName })));
    },
  };
}
