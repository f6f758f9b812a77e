import { createContext, use, type ReactNode } from 'react';
import { emitMsg } from '#/core/events/bus';
import { useBusValue } from '#/core/events/useBusValue';
import { closeKeyboard } from '#/platform/KeyboardAvoidingView';
import { onWindowBack } from './onWindowBack';
import { openScreens } from './screens';
import { addWindow, frontWindow } from './windows';

/** A slot holds one layer: the next takes its place. */
export type Slot = 'dialog' | 'picker' | 'toast' | 'loading';

export type Layer = {
  id: number;
  node: ReactNode;
  slot?: Slot;
  /** Keeps touches, keys and screen readers from everything below, until it leaves. */
  modal: boolean;
  /** The window that draws it. */
  windowId?: string;
  /** The screen that it belongs to. It is hidden while another screen covers that one, and closes with it. */
  screen?: string;
  hidden: boolean;
  /** Milliseconds between `close` and its removal. */
  leave: number;
  leaving: boolean;
  /** The phone's back key goes to it, or to a layer above. */
  takesBack: boolean;
  /** Called when the user leaves by Back, a tap beside it or a pull. */
  close: () => void;
  remove: () => void;
  /** Hides the layer if its screen is covered, shows it again if that is on top, and removes it if that has closed. */
  follow: (screens: readonly string[]) => void;
};

/** How long a layer takes to leave unless it says otherwise, in milliseconds. */
export const LEAVE = 180;
/** The sheet drops first, then its mask fades. */
export const LEAVE_IN_TURN = 300;

let layers: readonly Layer[] = [];
let count = 0;

function set(next: readonly Layer[]) {
  layers = next;
  emitMsg('layers_changed');
}

export type Options = {
  slot?: Slot;
  modal?: boolean;
  /** Back doesn't close it. */
  stays?: boolean;
  leave?: number;
  /** `answer` waits until the layer has left the screen. Until then the layer also keeps Back from those below. */
  lingers?: boolean;
  /** Called in place of closing when the user leaves by Back, a tap beside it or a pull: the layer stays until its owner closes it. */
  onDismiss?: () => void;
  /** Called when the layer is no longer drawn, with or without an answer. */
  onGone?: () => void;
  /** The screen that it belongs to; unless given, the one on top. */
  screen?: string;
};

/** For a `Sheet` with content of its own that takes the place of any other dialog, and answers when it has left. */
export const asDialog: Options = { slot: 'dialog', leave: LEAVE_IN_TURN, lingers: true };

const goBack = () =>
  layers
    .filter((layer) => layer.takesBack && layer.windowId === frontWindow())
    .at(-1)
    ?.close();

/** How many questions were removed without an answer. */
let dropped = 0;
export const unansweredCount = () => dropped;

/** Whether a layer keeps the user from everything below it. */
export const isBlocking = ({ modal, leaving, hidden }: Layer) => modal && !leaving && !hidden;

/**
 * Draws something above its screen. `answer` is what `close` was called with, or undefined when the user went back.
 * When it goes with its screen, or by `remove`, `answer` never comes: callers act on "cancel", and the user has not said that.
 */
export function show<T = void>(draw: (close: (answer?: T) => void) => ReactNode, options: Options = {}) {
  const { slot, modal = true, stays = false, leave = LEAVE, lingers = false, onDismiss = () => close(), onGone } = options;
  if (slot) emptySlot(slot);
  const windowId = frontWindow();
  const screens = openScreens(windowId);
  const asks = modal && slot !== 'loading';
  // A request may outlast its screen, and so does the overlay that waits for it.
  const screen = asks ? (options.screen ?? screens.at(-1)) : undefined;
  const isCovered = (open: readonly string[]) => screen !== undefined && open.length > 0 && open.at(-1) !== screen;

  const id = ++count;
  let resolve: (answer?: T) => void = () => {};
  const answer = new Promise<T | undefined>((done) => (resolve = done));
  let stopListening: (() => void) | undefined;
  let open = true;

  function listen(wanted: boolean) {
    if (wanted) stopListening ??= onWindowBack(() => goBack());
    else {
      stopListening?.();
      stopListening = undefined;
    }
    return wanted;
  }

  const change = (part: Partial<Layer>) => set(layers.map((layer) => (layer.id === id ? { ...layer, ...part } : layer)));

  function end() {
    if (open && asks) dropped++;
    open = false;
    return listen(false);
  }

  function remove() {
    end();
    set(layers.filter((layer) => layer.id !== id));
    onGone?.();
  }

  function close(value?: T) {
    if (!open) return;
    open = false;
    if (!lingers) resolve(value);
    const finish = () => {
      remove();
      resolve(value);
    };
    if (leave === 0) return finish();
    change({ leaving: true, takesBack: listen(lingers && stopListening !== undefined) });
    setTimeout(finish, leave);
  }

  function follow(now: readonly string[]) {
    if (!open || screen === undefined) return;
    if (now.includes(screen)) change({ hidden: isCovered(now), takesBack: listen(!isCovered(now)) });
    else {
      change({ leaving: true, takesBack: end() });
      setTimeout(remove, leave);
    }
  }

  function dismiss() {
    if (open && !stays) onDismiss();
  }

  const hidden = isCovered(screens);
  // Before the layer is drawn, which may have a field of its own that takes the keyboard at once.
  if (modal && !hidden) closeKeyboard();
  const state = { hidden, leaving: false, takesBack: listen(modal && !hidden) };
  const all = [...layers, { id, node: draw(close), slot, modal, windowId, screen, leave, ...state, close: dismiss, remove, follow }];
  // Layers that take no touches lie on top, so that no mask dims a toast.
  set([...all.filter((layer) => layer.modal), ...all.filter((layer) => !layer.modal)]);
  return { answer, close, remove, isOpen: () => open };
}

/** To be called when the window's stack of screens has changed. */
export function followScreens(window: string) {
  const screens = openScreens(window);
  for (const layer of layers) if (layer.windowId === window) layer.follow(screens);
}

/** Removes a screen's questions, for instance when its device was deleted. */
export const closeDialogsOf = (screen: string | undefined) => layers.forEach((layer) => layer.screen === screen && layer.follow([]));

/** A phone can have both root components up. New layers go to the one in front, and end with it. */
export function addLayerWindow(windowId: string) {
  const removeWindow = addWindow(windowId);
  return () => {
    removeWindow();
    for (const layer of layers.filter((each) => each.windowId === windowId)) discard(layer);
  };
}

/** Removes a layer that can no longer be shown. A pop-up answers as if the user went back; a layer in a slot gives no answer. */
export function discard(layer: Layer) {
  if (!layer.slot) layer.close();
  layer.remove();
}

/** Removes whatever the slot shows, without an answer. A hidden layer stays: it belongs to another screen. */
export const emptySlot = (slot: Slot) => layers.find((layer) => layer.slot === slot && !layer.hidden)?.remove();

export const getLayers = () => layers;

export const useLayers = () => useBusValue(['layers_changed'], getLayers);

export const LayerContext = createContext<Pick<Layer, 'leave' | 'leaving' | 'close'>>({ leave: LEAVE, leaving: false, close: () => {} });

/** The layer in which a component is drawn. */
export const useLayer = () => use(LayerContext);
