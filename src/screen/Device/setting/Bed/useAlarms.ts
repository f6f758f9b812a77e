import { useCompositeValue } from '#/core/home/useCompositeValue';
import { alarmActionName, daysOf, getRepeatType, parseAlarmClock, storedAlarms, type Alarm } from '#/device/bed/alarms';
import type { TextKey } from '#/locales/text';
import { weekdayKeys } from '#/screen/Pick/time/texts';

/** The bed's three alarms. A change writes them all. */
export function useAlarms(deviceId: string) {
  const { value, send, ...load } = useCompositeValue(deviceId, 'alarm_clock');
  const alarms = parseAlarmClock(value);
  return {
    load,
    alarms,
    /** Replaces one. */
    save: (slot: number, alarm: Alarm) => send(storedAlarms(alarms, slot, alarm), { hold: true }),
  };
}

type Translate = (key: TextKey) => string;

export function getRepeatDesc(t: Translate, alarm: Alarm) {
  const type = getRepeatType(alarm);
  if (type === 'custom')
    return daysOf(alarm)
      .map((day) => t(weekdayKeys[day]!))
      .join('、');
  return t(type === 'once' ? 'execute_once' : 'everyday');
}

export const getClockTypeName = (t: Translate, alarm: Alarm) => t(alarmActionName(alarm));
