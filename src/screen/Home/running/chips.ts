import type { RunningDevices } from '#/core/home/running';
import { Gesture, type HomeDisplayState } from '#/core/home/homeDisplay';

/** By category, the devices that were just switched off from the strip. */
export type SwitchedOff = Readonly<Record<string, readonly string[]>>;

export type Chip = { cid: string; devices: readonly string[]; switchStatus: boolean };

/** A category that was switched off keeps a chip for the way back, until another of its devices starts. */
export const chipsOf = (running: RunningDevices, switchedOff: SwitchedOff) =>
  Object.entries(running)
    .sort(([a], [b]) => Number(a) - Number(b))
    .flatMap(([cid, ids]): Chip[] => {
      const off = new Set(switchedOff[cid]);
      const others = ids.filter((id) => !off.has(id));
      if (others.length) return [{ cid, devices: others, switchStatus: true }];
      return off.size ? [{ cid, devices: [...off], switchStatus: false }] : [];
    });

export type Gestures = Pick<HomeDisplayState, 'controlMode' | 'detailMode'>;

/** Where both have the same gesture, the one that switches nothing wins. */
export function meaningOf(gesture: typeof Gesture.tap | typeof Gesture.longPress, { controlMode, detailMode }: Gestures) {
  if (detailMode === gesture) return 'list';
  return controlMode === gesture ? 'switch' : undefined;
}
