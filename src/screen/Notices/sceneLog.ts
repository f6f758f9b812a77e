import { timeHandle } from '#/core/format/time';
import type { SceneTriggerLog, SceneTriggerLogDay } from '#/service/sceneLog.types';

/** The first and the last day, each at midnight on this phone. */
export type Period = readonly [first: Date, last: Date];

export type RunFilter = { queryKey: string; capturedOnly: boolean; period?: Period };

export const dayText = (day: Date) => `${day.getFullYear()}-${timeHandle(day.getMonth() + 1)}-${timeHandle(day.getDate())}`;

/** The next midnight. It isn't always 24 hours away, because of daylight saving time. */
const endOf = (day: Date) => new Date(day.getFullYear(), day.getMonth(), day.getDate() + 1);

export const filterFields = ({ queryKey, capturedOnly, period }: RunFilter) => ({
  queryKey,
  beginTime: period?.[0].getTime(),
  endTime: period && endOf(period[1]).getTime(),
  jump: capturedOnly ? 1 : undefined,
});

export type RunLine = { type: 'day'; date: string; weekday: string } | { type: 'run'; run: SceneTriggerLog; lastOfDay: boolean };

/** The days of all pages as one list. A day that continues on the next page gets one heading. */
export function runLines(days: readonly SceneTriggerLogDay[]) {
  const lines: RunLine[] = [];
  // A scene that runs between two pages pushes rows of the first into the second.
  const seen = new Set<string>();
  let date: string | undefined;
  for (const { logDate = '', logWeekDay = '', listSub = [] } of days) {
    for (const run of listSub) {
      if (run.uuid && seen.has(run.uuid)) continue;
      if (run.uuid) seen.add(run.uuid);
      const previous = lines.at(-1);
      if (logDate !== date) lines.push({ type: 'day', date: logDate, weekday: logWeekDay });
      else if (previous?.type === 'run') previous.lastOfDay = false;
      lines.push({ type: 'run', run, lastOfDay: true });
      date = logDate;
    }
  }
  return lines;
}
