import { useEffect, useRef, useState } from 'react';

/** Whether lyrics follow the song. They stop while the user scrolls, and for `autoScrollAfterUserScroll` ms afterwards. */
export function useLocalAutoScroll({ autoScroll, autoScrollAfterUserScroll }: { autoScroll: boolean; autoScrollAfterUserScroll: number }) {
  const [paused, setPaused] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return {
    localAutoScroll: autoScroll && !paused,
    resetLocalAutoScroll: () => setPaused(false),
    onScroll: () => {
      setPaused(true);
      clearTimeout(timer.current);
      timer.current = setTimeout(() => setPaused(false), autoScrollAfterUserScroll);
    },
  };
}
