import { useState } from 'react';
import { useHomeId } from '#/core/account/session';
import { useLayerList } from '#/core/home/rooms';

/** The home's floors and the chosen one. The choice follows a floor that moves, and falls to a neighbour when it is deleted. */
export function useFloors() {
  const floors = useLayerList();
  const homeId = useHomeId();
  const [choice, setChoice] = useState<{ homeId: string; floorId?: string; place: number }>();
  const { floorId, place = 0 } = choice?.homeId === homeId ? choice : {};
  const found = floors.findIndex(({ uuid }) => uuid === floorId);
  return {
    floors,
    index: found >= 0 ? found : Math.max(0, Math.min(place, floors.length - 1)),
    onIndex: (next: number) => setChoice({ homeId, floorId: floors[next]?.uuid, place: next }),
    reset: () => setChoice(undefined),
  };
}
