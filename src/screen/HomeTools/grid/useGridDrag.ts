import { useEffect, useRef, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { touchOf } from '#/common/slider/touchOf';
import { createDrag, type Drag, type DragSetup } from './createDrag';

/**
 * A card's long press calls `lift`. From the finger's next move on, the view with `responder` owns the touch.
 * The drag ends without `onDrop` when the owner's `keys` change under it.
 */
export function useGridDrag(keys: readonly string[], onDrop: (order: readonly string[]) => void) {
  const [lifted, setLifted] = useState<{ drag: Drag; order: readonly string[]; of: string }>();
  const touch = useRef<{ drag: Drag; isTaken: boolean; finger?: string }>(undefined);
  const listed = keys.join('\n');
  if (lifted && lifted.of !== listed) setLifted(undefined);

  useEffect(
    () => () => {
      touch.current?.drag.stop();
      touch.current = undefined;
    },
    [listed],
  );

  function lift(setup: Omit<DragSetup, 'order' | 'onReorder'>) {
    if (touch.current) return;
    const drag = createDrag({ ...setup, order: keys, onReorder: (order) => setLifted((now) => now && { ...now, order }) });
    touch.current = { drag, isTaken: false };
    setLifted({ drag, order: keys, of: listed });
  }

  function drop() {
    const order = touch.current?.drag.stop();
    touch.current = undefined;
    setLifted(undefined);
    if (order) onDrop(order);
  }

  const follow = (event: GestureResponderEvent) => touch.current?.drag.move(touchOf(event, touch.current.finger));

  return {
    drag: lifted?.drag,
    order: lifted?.order ?? keys,
    lift,
    /** A card's press has ended. Unless the grid took the touch over, the finger has left without moving. */
    pressEnded: () => touch.current?.isTaken === false && drop(),
    responder: {
      onMoveShouldSetResponderCapture() {
        if (touch.current) touch.current.isTaken = true;
        return !!touch.current;
      },
      onResponderGrant(event: GestureResponderEvent) {
        if (touch.current) touch.current.finger = event.nativeEvent.identifier;
        follow(event);
      },
      onResponderMove: follow,
      onResponderTerminationRequest: () => false,
      onResponderRelease: drop,
      onResponderTerminate: drop,
    },
  };
}
