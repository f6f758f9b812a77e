import { useEffect, useEffectEvent, useRef } from 'react';
import { onBackground } from '#/platform/appState';

type Held = {
  onTap: () => void;
  /** The finger has stayed. */
  onHold: () => void;
  /** Once after each `onHold`: the finger, the page or the foreground is gone. */
  onEnd: () => void;
};

/** For the `Press` of something that moves while a finger holds it. */
export function useHeld({ onTap, onHold, onEnd }: Held) {
  const held = useRef(false);
  const end = useEffectEvent(() => {
    if (held.current) onEnd();
    held.current = false;
  });
  useEffect(() => {
    const stopListening = onBackground(() => end());
    return () => {
      stopListening();
      end();
    };
  }, []);
  return {
    onPress: () => onTap(),
    onLongPress: () => {
      held.current = true;
      onHold();
    },
    onPressOut: () => {
      if (held.current) onEnd();
      held.current = false;
    },
  };
}
