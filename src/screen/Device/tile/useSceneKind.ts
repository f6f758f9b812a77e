import { useEffect, useState } from 'react';
import { addListener } from '#/core/events/bus';

/** Whether a page shows its manual scenes or the automatic ones. Once a scene is saved, the page shows those of its kind. */
export function useSceneKind() {
  const [manual, setManual] = useState(true);
  useEffect(() => addListener('scene_saved', ({ isManual }) => setManual(isManual)).remove, []);
  return [manual, setManual] as const;
}
