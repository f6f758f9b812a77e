import { useEffect, useRef } from 'react';

/** For so long, a tap on what has just moved may be meant for what stood there before. */
const SETTLING_MS = 500;

/** For a list in which things come and vanish by themselves. Returns a function that tells whether one has just taken the place of another. */
export function useHasMoved(order: readonly string[]) {
  const last = useRef<{ order: readonly string[]; moved: readonly string[]; at: number }>({ order: [], moved: [], at: 0 });
  useEffect(() => {
    const before = last.current;
    const moved = order.filter((id, place) => (before.order[place] ?? id) !== id);
    last.current = moved.length > 0 ? { order, moved, at: Date.now() } : { ...before, order };
  }, [order]);
  return (id: string) => last.current.moved.includes(id) && Date.now() - last.current.at < SETTLING_MS;
}
