import { timeHandle } from '#/core/format/time';
import type { SceneTriggerLog, SceneTriggerLogDay } from '#/service/sceneLog.types';

const DAY = 86_400_000;

/** The first and the last day, each at midnight on this phone. */
export type Period = readonly [first: Date, last: Date];

export type RunFilter = { queryKey: string; capturedOnly: boolean; period?: Period };

export const dayText = (day: Date) => `${day.getFullYear()}-${timeHandle(day.getMonth() + 1)}-${timeHandle(day.getDate())}`;

/** The service takes a calendar day as its midnight in UTC, whatever the phone's time zone. */
const utcMidnight = (day: Date) => Date.UTC(day.getFullYear(), day.getMonth(), day.getDate());

export const filterFields = ({ queryKey, capturedOnly, period }: RunFilter) => ({
  queryKey,
  beginTime: period && utcMidnight(period[0]),
  endTime: period && utcMidnight(period[1]) + DAY,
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
