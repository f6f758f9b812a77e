import type { TextKey } from '#/locales/text';
import type { DeviceLogDay, DeviceLogRow } from '#/service/device';

/** A row with the day that it belongs to. Where the service names no weekday, its time stamp tells it. */
export type LogEntry = DeviceLogRow & { logWeekDay?: string };

export type LogLine =
  | { type: 'day'; key: string; date: string; weekday: string }
  | { type: 'row'; key: string; text: string; time: string; lastOfDay: boolean };

const weekdayKeys = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'] as const;

export const entriesOf = (days: readonly DeviceLogDay[]): LogEntry[] =>
  days.flatMap(({ logDate, logWeekDay, listSub }) => listSub.map((row) => ({ ...row, logDate, logWeekDay })));

/** Each day once, with the rows of all pages under it. */
export function logLines(entries: readonly LogEntry[], t: (key: TextKey) => string): LogLine[] {
  const days = new Map<string, Map<string, LogEntry>>();
  entries.forEach((entry, index) => {
    const { logDate = '', uuid, logTimeStamp, desc } = entry;
    if (!desc) return;
    // What happens between two pages pushes rows of the first into the second.
    const key = uuid && logTimeStamp ? `${uuid} ${logTimeStamp} ${desc}` : String(index);
    days.set(logDate, (days.get(logDate) ?? new Map()).set(key, entry));
  });

  return [...days].flatMap(([date, rows]) => {
    const { logWeekDay, logTimeStamp } = [...rows.values()][0]!;
    const weekdayKey = logTimeStamp && weekdayKeys[new Date(logTimeStamp).getDay()];
    const lines = [...rows].map(([key, { desc, fromDesc, logTime }], index): LogLine => {
      return { type: 'row', key, text: fromDesc ? `${desc} (${fromDesc})` : desc!, time: logTime, lastOfDay: index === rows.size - 1 };
    });
    return [{ type: 'day', key: `day ${date}`, date, weekday: logWeekDay ?? (weekdayKey ? t(weekdayKey) : '') }, ...lines];
  });
}
