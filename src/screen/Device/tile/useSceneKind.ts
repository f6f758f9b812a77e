import { useEffect, useState } from 'react';
import { addListener } from '#/core/events/bus';

/** Whether a page shows its manual scenes or the automatic ones. One that is saved above it is in sight when the user comes back. */
export function useSceneKind() {
  const [manual, setManual] = useState(true);
  useEffect(() => addListener('scene_saved', ({ isManual }) => setManual(isManual)).remove, []);
  return [manual, setManual] as const;
}
