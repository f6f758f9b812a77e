import { useEffect, useEffectEvent, useRef } from 'react';
import { useRoomList } from '#/core/home/rooms';
import { useLeave } from '#/navigation/useLeave';

/** The stored record of a screen's room. The screen closes when the room is deleted, or the home is switched. */
export function useOpenRoom(roomId: string) {
  const room = useRoomList().find(({ uuid }) => uuid === roomId);
  const leave = useEffectEvent(useLeave());
  const exists = !!room;
  // After a link the rooms may not be known yet.
  const hasExisted = useRef(false);
  useEffect(() => {
    if (exists) hasExisted.current = true;
    else if (hasExisted.current) leave();
  }, [exists]);
  return room;
}
