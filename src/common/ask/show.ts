import { createContext, use, type ReactNode } from 'react';
import { emitMsg } from '#/core/events/bus';
import { useBusValue } from '#/core/events/useBusValue';
import { startTapGuard } from './doubleTap';
import { onWindowBack } from './onWindowBack';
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
  host?: string;
  hidden: boolean;
  /** Milliseconds between `close` and its removal. */
  leave: number;
  leaving: boolean;
  /** The phone's back key goes to it, or to a layer above. */
  takesBack: boolean;
  /** Called when the user leaves by Back, a tap beside it or a pull. */
  close: () => void;
  remove: () => void;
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
};

/** For a `Sheet` with content of its own that takes the place of any other dialog, and answers when it has left. */
export const asDialog: Options = { slot: 'dialog', leave: LEAVE_IN_TURN, lingers: true };

const goBack = () =>
  layers
    .filter((layer) => layer.takesBack && layer.host === frontWindow())
    .at(-1)
    ?.close();

/**
 * Draws something above everything else. `answer` is what `close` was called with, or undefined when the user went back.
 * `remove` takes it away at once and `answer` never comes: callers act on "cancel", and the user has not said that.
 */
export function show<T = void>(draw: (close: (answer?: T) => void) => ReactNode, options: Options = {}) {
  const { slot, modal = true, stays = false, leave = LEAVE, lingers = false, onDismiss = () => close(), onGone } = options;
  if (slot) emptySlot(slot);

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

  function remove() {
    open = false;
    listen(false);
    set(layers.filter((layer) => layer.id !== id));
    onGone?.();
  }

  function close(value?: T) {
    if (!open) return;
    open = false;
    if (modal) startTapGuard();
    if (!lingers) resolve(value);
    const end = () => {
      remove();
      resolve(value);
    };
    if (leave === 0) return end();
    change({ leaving: true, takesBack: listen(lingers && stopListening !== undefined) });
    setTimeout(end, leave);
  }

  /** Hides the layer, for instance while the user picks something on a screen. It keeps its state and its answer stays pending. */
  function setHidden(hidden: boolean) {
    if (open) change({ hidden, takesBack: listen(modal && !hidden) });
  }

  function dismiss() {
    if (open && !stays) onDismiss();
  }

  const state = { hidden: false, leaving: false, takesBack: listen(modal) };
  const all = [...layers, { id, node: draw(close), slot, modal, host: frontWindow(), leave, ...state, close: dismiss, remove }];
  // Layers that take no touches lie on top, so that no mask dims a toast.
  set([...all.filter((layer) => layer.modal), ...all.filter((layer) => !layer.modal)]);
  return { answer, close, remove, setHidden, isOpen: () => open };
}

/** A phone can have both root components up. New layers go to the one in front, and end with it. */
export function addHost(host: string) {
  const removeWindow = addWindow(host);
  return () => {
    removeWindow();
    for (const layer of layers.filter((each) => each.host === host)) discard(layer);
  };
}

/** Removes a layer that can no longer be shown. A pop-up answers as if the user went back; a layer in a slot gives no answer. */
export function discard(layer: Layer) {
  if (!layer.slot) layer.close();
  layer.remove();
}

/** Removes whatever the slot holds, without an answer. */
export const emptySlot = (slot: Slot) => layers.find((layer) => layer.slot === slot)?.remove();

export const getLayers = () => layers;

export const useLayers = () => useBusValue(['layers_changed'], getLayers);

export const LayerContext = createContext<Pick<Layer, 'leave' | 'leaving' | 'close'>>({ leave: LEAVE, leaving: false, close: () => {} });

/** The layer in which a component is drawn. */
export const useLayer = () => use(LayerContext);
