import { setTimeout as sleep } from 'node:timers/promises';
import { testBundleOf, type PhoneSystem } from '../../../tools/phones';
import { createHardware, type Hardware } from './hardware';
import type { Finger } from './gestures';
import { readBundle, runBundle } from './runtime';
import { doubleTap, escape, heardRole } from './reader';
import { nameOf, roleOf, textOf, type View } from './views';

/** The app is idle when it has neither rendered nor waited for a response for so many turns. No time: a busy machine lets it pass unused. */
const IDLE_TURNS = 6;
/** An app that never gets idle, because something on it keeps moving, is left after this time. */
const IDLE_TIMEOUT = 3000;
const WAIT_TIMEOUT = 20_000;

/** Starts an exported bundle, and gives what a test needs to use it. Every action resolves once the app is idle again. */
export function startPhone(os: PhoneSystem, homeUrl: string, settings: Partial<Hardware> = {}, bundle = readBundle(testBundleOf(os))) {
  const hardware = { ...createHardware(), ...settings };
  const faults = new Set<string>();
  // Not `instanceof Error`: the bundle has an `Error` of its own.
  const fail = (fault: unknown) => void faults.add(String((fault as Error | undefined)?.stack ?? fault));
  const { emit, openWindow, runScript, timers, fabric, network, gestures, touches, worklets, stop } = runBundle(
    os,
    bundle,
    homeUrl,
    hardware,
    fail,
  );

  const { keyboard } = fabric;

  /** Throws whatever went wrong since the last call. */
  function throwFaults() {
    const found = [...faults];
    faults.clear();
    if (found.length > 0) throw new Error(found.join('\n\n'));
  }

  const texts = () => fabric.visibleViews().flatMap((view) => (view.type === 'RCTText' ? [textOf(view)] : []));
  const all = (role: string, name?: string) =>
    fabric.visibleViews().filter((view) => roleOf(view) === heardRole(os, role) && (name === undefined || nameOf(view) === name));
  const nativeView = (type: RegExp) => fabric.visibleViews().find((view) => type.test(view.type));

  /** Waits until `read` gives a truthy value. Fails at the app's first fault. */
  async function until<T>(what: string, read: () => T | Promise<T>) {
    for (const end = performance.now() + WAIT_TIMEOUT; performance.now() < end; await sleep(20)) {
      throwFaults();
      const found = await read();
      if (found) return found;
    }
    throw new Error(`Timed out waiting for ${what}. The screen shows: ${texts().join(' | ')}`);
  }
  const find = (role: string, name?: string) => until(`the ${role} "${name ?? ''}"`, () => all(role, name)[0]);

  async function act(action: () => unknown) {
    await action();
    const began = performance.now();
    for (let idle = 0, before = began; idle < IDLE_TURNS && performance.now() - began < IDLE_TIMEOUT; idle++) {
      await sleep(10);
      const last = Math.max(began, fabric.committedAt(), network.busyAt());
      if (last > before) idle = 0;
      before = last;
    }
  }

  return {
    hardware,
    throwFaults,
    stop,

    texts,
    all,
    /** The first visible view of a native type, for those without a role. */
    nativeView,
    boxOf: fabric.boxOf,
    transitions: worklets.transitions,
    /** The views that move without an end, also those of covered pages. */
    moving: () => fabric.allViews().filter((view) => worklets.movesOn(view)),
    canSwipeBack: () => fabric.visibleViews().some((view) => gestures.hasEdgeSwipe(view.tag)),

    until,
    find,
    see: (text: string) => until(`the text "${text}"`, () => texts().includes(text)),

    async press(role: string, name?: string) {
      const view = await find(role, name);
      await act(() => touches.tap(view));
    },
    /** The same with a screen reader. */
    async doubleTap(role: string, name?: string) {
      const view = await find(role, name);
      await act(() => doubleTap(os, fabric, touches, view));
    },
    escape: (view: View) => act(() => escape(fabric, view)),
    /** Types at a field's caret, or over what is selected there. */
    async type(name: string, text: string) {
      const field = await find('textbox', name);
      await act(() => keyboard.type(field, text));
    },
    /** Writes a Chinese word, which the keyboard composes of letters. */
    async compose(name: string, letters: string, word: string) {
      const field = await find('textbox', name);
      await act(() => keyboard.compose(field, letters, word, () => sleep(16)));
    },
    /** Presses the return key, with which the keyboard may add a `correction`. */
    async pressReturn(name: string, correction?: string) {
      const field = await find('textbox', name);
      await act(() => keyboard.pressReturn(field, correction));
    },
    /** What a field holds, whatever the app believes. */
    textIn: async (name: string) => keyboard.textIn(await find('textbox', name)),
    hideKeyboard: () => act(keyboard.hide),
    /** Where the keyboard begins, or the window ends. */
    keyboardEdge: keyboard.edge,
    keyboardMoves: keyboard.moves,
    /** Drags from the middle of a view, or from a place in the window. A list may take the finger. The other hand may touch `beside`. */
    drag: (view: View, right: number, down: number, from?: Finger, beside?: View) =>
      act(() => touches.drag(view, right, down, () => sleep(16), from, beside)),
    /** Follows a link, without the second in which the app waits for a newer one. */
    openLink: (url: string) => act(() => timers.skipDelays(() => emit('url', { url }))),
    runScript,
    /** Opens the second window. Returns what closes it. */
    async openWindow(props: object, name = 'DeviceConfigActivity') {
      let close = () => {};
      await act(() => (close = openWindow(name, props)));
      return () => act(close);
    },
    /** The time passes after which an untouched screen turns dark, unless something keeps it on. */
    async leaveAlone() {
      if (hardware.wakeLocks.size > 0) return;
      await act(() => emit('appStateDidChange', { app_state: 'background' }));
      timers.rest(true);
      // An iPhone stops the whole app, Android only its timers.
      if (os === 'ios') timers.stop();
    },
    /** Holds a code before the camera, which reads only the types that it is told. */
    async showCode(type: string, data: string) {
      const camera = await until('the camera', () => nativeView(/ExpoCamera/));
      const { barcodeTypes } = camera.props.barcodeScannerSettings as { barcodeTypes: string[] };
      if (barcodeTypes.includes(type)) await act(() => fabric.send(camera, 'topBarcodeScanned', { type, data }));
    },
    pressBackKey: () => act(() => emit('hardwareBackPress')),
    /** The user turns to something else, and comes back after `meanwhile`. */
    leave: (meanwhile: () => unknown = () => {}) =>
      act(async () => {
        const tell = (state: string) => emit('appStateDidChange', { app_state: state });
        if (os === 'ios') tell('inactive');
        tell('background');
        timers.rest(true);
        await meanwhile();
        timers.rest(false);
        tell('active');
      }),
    /** Sends an event of a native view. */
    send: (view: View, name: string, payload: object) => act(() => fabric.send(view, name, payload)),
    /** Native modules or the native host report something, one event right after the other. */
    report: (...events: [name: string, payload: object][]) => act(() => events.forEach(([name, payload]) => emit(name, payload))),
    /** Takes `upright` or `sideways`. */
    rotate: (screen: Hardware['screen']) =>
      act(() => {
        const { window, insets } = screen;
        hardware.screen = screen;
        fabric.layOutAgain();
        emit('didUpdateDimensions', { window, screen: window });
        fabric.send(nativeView(/SafeAreaProvider/)!, 'topInsetsChange', { insets, frame: { x: 0, y: 0, ...window } });
      }),
  };
}
