// The clock that counts on between the positions that a host reports.
import { timeHandle } from '#/core/format/time';

/** Minutes are not carried into hours: 7627 seconds read "127:07". */
export const playTimeText = (seconds: number) => `${timeHandle(Math.floor(seconds / 60))}:${timeHandle(Math.floor(seconds % 60))}`;

/** `song` is the one that played at the last check. */
export type Resync = { count: number; song?: string };

/** One tick. The host is asked every 20 ticks while a song stays the same, and every few ticks once the song should have ended. */
export function tickResync(before: Resync, song: string, ended: boolean): Resync & { ask?: true } {
  const wrapped = before.count > 20 ? 0 : before.count;
  const count = ended ? wrapped + 10 : before.count + 1;
  if (count % 20 !== 0) return { count, song: before.song };
  return song === before.song ? { count, song, ask: true } : { count: 0, song };
}
