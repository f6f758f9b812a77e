import { createContext, use, type ReactNode } from 'react';
import { emitMsg } from '#/core/bus';
import { useBusValue } from '#/core/useBusValue';
import { onBack } from '#/platform/back';

export type Layer = {
  id: number;
  node: ReactNode;
  /** Keeps touches, keys and screen readers from everything below. */
  modal: boolean;
  leaving: boolean;
  close: () => void;
};

/** How long a layer may take to leave, in milliseconds. */
export const LEAVE = 180;

let layers: readonly Layer[] = [];
let count = 0;

function set(next: readonly Layer[]) {
  layers = next;
  emitMsg('layers_changed');
}

type Options = { modal?: boolean; /** Back doesn't close it. */ stays?: boolean };

/** Draws something above everything else. `answer` is what `close` was called with, or undefined when the user went back. */
export function show<T = void>(draw: (close: (answer?: T) => void) => ReactNode, { modal = true, stays = false }: Options = {}) {
  const id = ++count;
  let resolve: (answer?: T) => void = () => {};
  const answer = new Promise<T | undefined>((done) => (resolve = done));

  const close = (value?: T) => {
    if (!layers.some((layer) => layer.id === id && !layer.leaving)) return;
    resolve(value);
    set(layers.map((layer) => (layer.id === id ? { ...layer, modal: false, leaving: true } : layer)));
    stopListening?.();
    setTimeout(() => set(layers.filter((layer) => layer.id !== id)), LEAVE);
  };

  const back = () => {
    if (!stays) close();
  };
  const stopListening = modal ? onBack(back) : undefined;
  set([...layers, { id, node: draw(close), modal, leaving: false, close }]);
  return { answer, close };
}

export const useLayers = () => useBusValue(['layers_changed'], () => layers);

export const LayerContext = createContext<Pick<Layer, 'leaving' | 'close'>>({ leaving: false, close: () => {} });

/** The layer in which a component is drawn. */
export const useLayer = () => use(LayerContext);
