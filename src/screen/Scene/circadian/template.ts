import { isNumber } from '#/core/format/check';
import { contentOf } from '#/core/format/content';
import { timeHandle } from '#/core/format/time';
import { weekdayNameKeys, type Translate } from '#/screen/Pick/time/texts';
import type { CircRhythmPeriod, CircRhythmTemplate } from '#/service/circRhythm';

export const Status = { on: 1, off: 2, failed: 3 };
export const FULL_BRIGHTNESS = 254;
export const NIGHT = 3;

export const periodFaces = [
  { icon: 'common_morning', name: 'early_morning' },
  { icon: 'common_days', name: 'during_day' },
  { icon: 'common_evening', name: 'evening' },
  { icon: 'common_night', name: 'at_night' },
] as const;

/** `periods` are always the four, in the order of the day. */
export type Draft = Required<Omit<CircRhythmTemplate, 'details'>> & { periods: CircRhythmPeriod[] };

export const newDraft: Draft = {
  id: '',
  name: '',
  status: Status.on,
  devices: [],
  repeatDays: ['0', '1', '2', '3', '4', '5', '6'],
  periods: [
    { time: -1, bright: 25, temp: 2700, defaultTime: 21_600, forbid: true },
    { time: -1, bright: 254, temp: 6500, defaultTime: 43_200, forbid: true },
    { time: -1, bright: 25, temp: 2700, defaultTime: 64_800, forbid: true },
    { time: 79_200, bright: 5, temp: 2700, defaultTime: 79_200 },
  ],
};

export function draftOf({ id = '', name = '', status = 0, devices = [], repeatDays = [], details = [] }: CircRhythmTemplate): Draft {
  const periods = newDraft.periods.map((usual, index) => details.find(({ timeKey }) => Number(timeKey) === index + 1)?.vals ?? usual);
  return { id, name, status, devices, repeatDays: repeatDays.map(String), periods };
}

export const fieldsOf = ({ periods, ...fields }: Draft) => ({
  ...fields,
  details: periods.map((vals, index) => ({ timeKey: String(index + 1), vals })),
});

/** Its lights and days have no order. */
export const isSameTemplate = (...drafts: [Draft, Draft]) => {
  const [one, other] = drafts.map((draft) =>
    contentOf({ ...draft, devices: [...draft.devices].sort(), repeatDays: [...draft.repeatDays].sort() }),
  );
  return one === other;
};

/** Seconds from midnight, or undefined where the period keeps its default time. */
export const ownTime = ({ time }: CircRhythmPeriod) => (isNumber(time) && Number(time) !== -1 ? Math.trunc(Number(time)) : undefined);
export const effectiveTime = (period: CircRhythmPeriod) => ownTime(period) ?? Math.trunc(period.defaultTime || 0);
export const clockText = (seconds: number) => `${Math.floor(seconds / 3600)}:${timeHandle(Math.floor(seconds / 60) % 60)}`;

/** A template counts its weekdays from Sunday, the day circles from Monday. */
export const toCircles = (repeatDays: readonly string[]) => repeatDays.map((day) => (Number(day) + 6) % 7);
export const fromCircles = (days: readonly number[]) => days.map((day) => String((day + 1) % 7));

export function repeatSummary(t: Translate, repeatDays: readonly string[]) {
  const days = toCircles(repeatDays).sort((a, b) => a - b);
  const together = ({ '0123456': 'all1', '01234': 'weekday', '56': 'weekend' } as const)[days.join('')];
  return together ? t(together) : weekdayNameKeys.flatMap((key, day) => (days.includes(day) ? [t(key)] : [])).join(' ');
}
