import { createContext, use, type ReactNode } from 'react';
import { emitMsg } from '#/core/bus';
import { useBusValue } from '#/core/useBusValue';
import { onBack } from '#/platform/back';

/** A slot holds one layer: the next takes its place. */
export type Slot = 'dialog' | 'toast' | 'loading';

export type Layer = {
  id: number;
  node: ReactNode;
  slot?: Slot;
  /** Keeps touches, keys and screen readers from everything below, until it leaves. */
  modal: boolean;
  leaving: boolean;
  close: () => void;
  remove: () => void;
};

/** How long a layer takes to leave unless it says otherwise, in milliseconds. */
export const LEAVE = 180;

let layers: readonly Layer[] = [];
let count = 0;

function set(next: readonly Layer[]) {
  layers = next;
  emitMsg('layers_changed');
}

type Options = { slot?: Slot; modal?: boolean; /** Back doesn't close it. */ stays?: boolean; leave?: number };

/**
 * Draws something above everything else. `answer` is what `close` was called with, or undefined when the user went back.
 * `remove` takes it away at once and `answer` never comes: callers act on "cancel", and the user has not said that.
 */
export function show<T = void>(draw: (close: (answer?: T) => void) => ReactNode, options: Options = {}) {
  const { slot, modal = true, stays = false, leave = LEAVE } = options;
  if (slot) emptySlot(slot);

  const id = ++count;
  let resolve: (answer?: T) => void = () => {};
  const answer = new Promise<T | undefined>((done) => (resolve = done));
  const stopListening = modal ? onBack(() => stays || close()) : undefined;
  let open = true;

  function end() {
    if (open) stopListening?.();
    open = false;
  }

  function remove() {
    end();
    set(layers.filter((layer) => layer.id !== id));
  }

  function close(value?: T) {
    if (!open) return;
    end();
    resolve(value);
    if (leave === 0) return remove();
    set(layers.map((layer) => (layer.id === id ? { ...layer, leaving: true } : layer)));
    setTimeout(remove, leave);
  }

  const all = [...layers, { id, node: draw(close), slot, modal, leaving: false, close: () => close(), remove }];
  // What takes no touches lies on top, so that no mask dims a toast.
  set([...all.filter((layer) => layer.modal), ...all.filter((layer) => !layer.modal)]);
  return { answer, close, remove };
}

/** Removes whatever the slot holds, without an answer. */
export const emptySlot = (slot: Slot) => layers.find((layer) => layer.slot === slot)?.remove();

export const getLayers = () => layers;

export const useLayers = () => useBusValue(['layers_changed'], getLayers);

export const LayerContext = createContext<Pick<Layer, 'leaving' | 'close'>>({ leaving: false, close: () => {} });

/** The layer in which a component is drawn. */
export const useLayer = () => use(LayerContext);
