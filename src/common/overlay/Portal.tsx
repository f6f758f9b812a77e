import { use, useEffect, useEffectEvent, useLayoutEffect, useState, useSyncExternalStore, type ReactNode } from 'react';
import { ScreenContext } from './screens';
import { show } from './show';

function createRelay() {
  let node: ReactNode;
  const followers = new Set<() => void>();
  return {
    get: () => node,
    set(next: ReactNode) {
      node = next;
      for (const wake of followers) wake();
    },
    follow: (wake: () => void) => {
      followers.add(wake);
      return () => void followers.delete(wake);
    },
  };
}

const Relayed = ({ relay }: { relay: ReturnType<typeof createRelay> }) => useSyncExternalStore(relay.follow, relay.get);

type Props = { /** The user wants out; the owner stops drawing it. */ onClose: () => void; leave?: number; children: ReactNode };

/**
 * Draws its children in a layer for as long as it is drawn itself: for a sheet that lives on its screen's state.
 * They are outside the screen there, so its contexts (route, header) don't reach them.
 */
export function Portal({ onClose, leave, children }: Props) {
  // The children don't travel over the event bus, which waits for a frame: a field whose text arrives late loses its caret.
  const [relay] = useState(createRelay);
  useLayoutEffect(() => relay.set(children));
  const dismiss = useEffectEvent(onClose);
  const screen = use(ScreenContext);
  useEffect(() => show(() => <Relayed relay={relay} />, { leave, screen, onDismiss: () => dismiss() }).close, [relay, leave, screen]);
  return null;
}
