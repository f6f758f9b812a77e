import { readFileSync } from 'node:fs';
import { Script } from 'node:vm';
import type { PhoneSystem } from '../../../tools/phones';
import { copyInto, createEngine, type Callback } from './engine';
import { createFabric, roots } from './fabric';
import { createGestures } from './gestures';
import type { Hardware } from './hardware';
import { installModules } from './modules';
import { createNetwork } from './network';
import { createTimers } from './timers';
import { createTouches } from './touches';
import { createViewShot } from './viewShot';
import { createWorklets } from './worklets';

/** The level of `console.warn` in React Native's logging hook. */
const WARNING = 2;

export type Bundle = Pick<Script, 'runInContext'>;

export const readBundle = (filename: string): Bundle => new Script(readFileSync(filename, 'utf8'), { filename });

/** Joins the native halves and starts an exported bundle on them. Whatever goes wrong in it is passed to `fail`. */
export function runBundle(os: PhoneSystem, bundle: Bundle, homeUrl: string, hardware: Hardware, fail: (error: unknown) => void) {
  const js = createEngine();
  const timers = createTimers(fail);
  const callableModules = new Map<string, () => Record<string, Callback>>();
  const emit = (name: string, event: object = {}) =>
    timers.guard(() => callableModules.get('RCTDeviceEventEmitter')!().emit!(name, copyInto(js, event)));
  const fabric = createFabric(os, js, timers, hardware, emit, (tag) => gestures.has(tag), fail);
  const network = createNetwork(os, js, hardware, homeUrl, emit);
  const worklets = createWorklets(js, timers, fail);
  const gestures = createGestures(os, emit, worklets.send);
  const touches = createTouches(os, fabric, gestures);

  installModules(os, js, timers, hardware, {
    expo: { ExpoFetchModule: network.fetchModule },
    native: {
      NativeDOMCxx: fabric.domModule,
      WebSocketModule: network.socketModule,
      WorkletsModule: worklets.module,
      RNGestureHandlerModule: gestures.module,
      RNViewShot: createViewShot(os, fabric),
    },
  });
  Object.assign(js, {
    RN$Bridgeless: true,
    RN$registerCallableModule: callableModules.set.bind(callableModules),
    RN$LegacyInterop_UIManager_getConstants: () => ({ RNCMaskedView: { NativeProps: {} } }),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
    // Views of the native host itself are missing, as its bridges are.
    __nativeComponentRegistry__hasComponent: (name: unknown) => name !== 'SiriIOSBtn',
    HermesInternal: { hasPromise: () => true },
    // Receives uncaught errors, those that an error boundary caught, and `console.error`.
    RN$handleException(error: unknown) {
      fail(error);
      return true;
    },
    nativeLoggingHook: (line: string, level: number) => level === WARNING && fail(line),
    setTimeout: timers.after,
    setInterval: timers.every,
    requestAnimationFrame: timers.frame,
    clearTimeout: timers.clear,
    clearInterval: timers.clear,
    cancelAnimationFrame: timers.clear,
  });

  process.on('unhandledRejection', fail);
  const run = (name: string, rootTag: number, initialProps: object) =>
    timers.guard(() => {
      const registry = js.RN$AppRegistry as { runApplication: Callback };
      registry.runApplication(name, copyInto(js, { rootTag, initialProps, fabric: true }));
    });
  timers.guard(() => bundle.runInContext(js));
  run('main', roots.main, { fontWeightAdjustment: hardware.fontWeightAdjustment });

  /** A second window, which runs beside the first in one process. Returns what closes it. */
  function openWindow(name: string, props: object) {
    fabric.bringToFront(roots.second);
    run(name, roots.second, props);
    return () => {
      timers.guard(() => (js.RN$stopSurface as Callback)(roots.second));
      fabric.bringToFront(roots.main);
    };
  }

  /** Runs one more script beside the app's, as React Native's `registerSegment` does. */
  const runScript = (script: string) => timers.guard(() => new Script(script).runInContext(js));

  function stop() {
    timers.stop();
    network.stop();
    process.off('unhandledRejection', fail);
  }
  return { emit, openWindow, runScript, timers, fabric, network, gestures, touches, worklets, stop };
}
