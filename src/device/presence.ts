// The presence sensor: its settings, and when somebody was there.
import type { TextKey } from '#/locales/text';
import type { DeviceLogRow } from '#/service/device';

export const PRESENT = 'report_status01';
export const WORK_MODE = 'set_device_mode4';
export const WorkMode = { basic: '1', positioning: '3', falls: '5' } as const;

/** Texts by a function's value, in the order in which they are offered. */
export type Names = Readonly<Record<string, TextKey>>;

export const workModeNames: Names = { 1: 'human_presence', 3: 'personnel_positioning', 5: 'falling_detection', 9: 'night', 17: 'gesture' };
export const sensitivityNames: Names = { 1: 'gear_low', 2: 'gear_mid', 3: 'gear_high' };
export const distanceNames: Names = { 0: 'far', 1: 'gear_mid', 2: 'near' };
export const directionNames: Names = { 0: 'undirected_detection', 1: 'left_right_detecetion' };
export const angleNames: Names = Object.fromEntries(
  ([0, 1, 2, 3, 4, 5, 6, 7, 8] as const).map((angle) => [angle, `space_sensor_angel_config_${angle}` as const]),
);

export type PresenceChange = { at: number; present: boolean };

/**
 * Oldest first. A row tells its state only in words: `nobody` has the texts for an empty room.
 * If the rows differ and none says "empty", their language is unknown, and there are no changes.
 */
export function presenceChanges(rows: readonly DeviceLogRow[], nobody: readonly string[]): PresenceChange[] {
  const worded = rows.filter(({ desc }) => desc);
  const isEmpty = ({ desc = '' }: DeviceLogRow) => nobody.includes(desc);
  if (!worded.some(isEmpty) && worded.some(({ desc }) => desc !== worded[0]?.desc)) return [];
  return worded
    .map((row) => ({ at: row.logTimeStamp || Date.parse(`${row.logDate}T${row.logTime}`), present: !isEmpty(row) }))
    .filter(({ at }) => !Number.isNaN(at))
    .reverse()
    .sort((one, other) => one.at - other.at);
}

/** For how many milliseconds somebody was there in each span between two `edges`. Spans before the first change or after `now` are left out. */
export function presenceSpans(changes: readonly PresenceChange[], edges: readonly number[], now: number) {
  return edges.slice(0, -1).flatMap((start, span) => {
    const end = edges[span + 1]!;
    if (start > now || end <= (changes[0]?.at ?? Infinity)) return [];
    const shares = changes.map(({ at, present }, index) =>
      present ? Math.max(0, Math.min(changes[index + 1]?.at ?? now, end) - Math.max(at, start)) : 0,
    );
    return { start, present: shares.reduce((sum, share) => sum + share, 0) };
  });
}

/** Midnight on the phone's clock, `days` after the day of `at`. */
export function midnight(at: number, days = 0) {
  const date = new Date(at);
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() + days).getTime();
}

export const HOUR = 3_600_000;

/** The edges of a day's hours, or of the seven days that end with it. */
export function periodEdges(period: 'day' | 'week', at: number) {
  if (period === 'week') return Array.from({ length: 8 }, (_, day) => midnight(at, day - 6));
  const start = midnight(at);
  return Array.from({ length: Math.round((midnight(at, 1) - start) / HOUR) + 1 }, (_, hour) => start + hour * HOUR);
}
