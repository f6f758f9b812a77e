import { checkParseJson } from '#/core/format/check';
import { terminalPassword } from '#/platform/serviceBases';
import { numbersOf } from '#/screen/Pick/time/moment';
import type { DoorAccessPerson } from '#/service/ys';
import type { TextKey } from '#/locales/text';
import type { TerminalLogin } from './ConnectTerminal';

type Translate = (key: TextKey, values?: Record<string, string | number>) => string;

/** What is missing has the maker's usual value. */
export function loginOf(extraInfo: string | undefined): TerminalLogin {
  const { name, pwd, hikip, ip } = checkParseJson<Partial<Record<'name' | 'pwd' | 'hikip' | 'ip', string>>>(extraInfo);
  return { name: name || 'admin', pwd: pwd || terminalPassword, ip: hikip || ip || '192.168.0.10' };
}

/** The texts take each figure by number, and the minute's leading zero apart. */
const figures = (time: number, from: number) => {
  const [year = 0, month = 0, day = 0, hour = 0, minute = 0] = numbersOf(time);
  const parts = [year, month, day, hour, minute < 10 ? '0' : '', minute];
  return Object.fromEntries(parts.map((part, index) => [`value${from + index}`, part]));
};

export const momentText = (t: Translate, time: number) => t('combined_value1_year_value2_month_value3_day_time', figures(time, 1));

export function validityText(t: Translate, { validStartTime, validEndTime }: DoorAccessPerson) {
  const start = validStartTime || 0;
  const end = validEndTime || 0;
  if (start <= 0 || !validEndTime) return t('permanent_vaild');
  return t('combined_value1_year_value2_month_value3_day_time_range', { ...figures(start, 1), ...figures(end, 7) });
}

const states = new Map<number, TextKey>([
  [0, 'synchronizing'],
  [4, 'synchronizing'],
  [2, 'deleting'],
]);

/** What the terminal still does with a person, or why it could not. Empty once it has settled. */
export function stateOf(t: Translate, { personStatus, errorCode, errorMsg }: DoorAccessPerson) {
  const state = personStatus == null ? undefined : states.get(personStatus);
  if (!state) return { text: '', failed: false };
  return errorCode ? { text: errorMsg || t('combined_sync_failed'), failed: true } : { text: t(state), failed: false };
}
