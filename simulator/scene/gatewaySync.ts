import { stateOf } from '../state';
import type { Scene } from '../world';

export const SyncStatus = { cleared: 0, syncing: 1, synced: 3 };

/** Whether a scene's gateway has it. Without a status, it has the gateway scenes and no others. */
export const syncOf = stateOf((_scene: Scene): { status?: number; cancel?: () => void } => ({}));
