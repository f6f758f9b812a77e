import type { Props as Row } from '#/common/list/ListSettingItem';
import { pickerShow } from '#/common/overlay/picker';
import { numbersOf, wheelsFrom } from '#/screen/Pick/time/moment';
import type { Translate } from '#/screen/Pick/time/texts';
import { timeOf, timeText, type Period } from './period';

const times = [
  ['startTime', 'start_time', 'select_start_time'],
  ['endTime', 'end_time', 'select_end_time'],
] as const;

/** Start, end and "no end date". Without `onChange` they only show. */
export function periodRows(period: Period, t: Translate, onChange?: (part: Partial<Period>) => void): Row[] {
  const { forever } = period;
  const timeRows = times.map(([field, title, pickerTitle]): Row => {
    async function pick() {
      const shown = numbersOf(period[field]);
      const picked = await pickerShow(t(pickerTitle), shown, wheelsFrom(new Date().getFullYear(), shown[0]));
      if (picked) onChange?.({ [field]: timeOf(picked.map(Number)) });
    }
    return {
      title: t(title),
      value: forever ? t('permanent') : timeText(period[field]),
      onPress: onChange && !forever ? () => void pick() : undefined,
    };
  });
  const state = onChange
    ? { toggle: { value: forever, onChange: (on: boolean) => onChange({ forever: on }) } }
    : { value: t(forever ? 'yes' : 'deny') };
  return [...timeRows, { title: t('permanent_vaild'), ...state }];
}
