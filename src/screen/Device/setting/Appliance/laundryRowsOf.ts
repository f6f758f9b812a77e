import { checkHasFun, getCurFunValName } from '#/device/funs';
import { chosenOf, laundryChoices, laundryRows, laundryState } from '#/device/appliance/laundry';
import type { LaundryFun } from '#/device/appliance/laundryTables';
import type { textNow } from '#/locales/text';
import type { DeviceRecord, FunValues } from '#/service/records';
import type { Row } from '../kit/rows';

/** The parameters that the current programme lets the user adjust, as far as the machine has them. */
export function laundryRowsOf(
  device: Partial<DeviceRecord>,
  values: FunValues,
  t: typeof textNow,
  isDisabled: (funNo: LaundryFun) => boolean,
  isHidden: (funNo: LaundryFun) => boolean = () => false,
): Row[] {
  const { programme } = laundryState(device, values);
  return laundryRows(device)
    .filter(({ funNo }) => programme?.type.includes(funNo) && checkHasFun(device, funNo) && !isHidden(funNo))
    .map(({ funNo, label, isSwitch, hold = false }): Row => {
      const row = { title: t(label), disabled: isDisabled(funNo), write: { fun: funNo, hold } };
      if (isSwitch) return { ...row, kind: 'switch' };
      const options = laundryChoices(device, values, funNo, t);
      const chosen = chosenOf(options, values[funNo]);
      // A dryer has names also for times that can't be chosen.
      const value = chosen?.shown ?? chosen?.label ?? (funNo === 'dry_time' ? getCurFunValName(device, funNo, values[funNo] ?? '') : '');
      return { ...row, kind: 'choice', as: 'wheel', options, current: chosen?.value ?? '', value };
    });
}
