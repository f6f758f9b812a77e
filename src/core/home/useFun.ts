import type { FunKey } from '#/service/funKey';
import type { DeviceRecord } from '#/service/records';
import { checkParseFloat, checkParseInt, checkTrueOrFalse } from '../format/check';
import { applyWrites, type FunVal } from './control';
import { getCurFunVal } from './values';
import { useBusValue } from '../events/useBusValue';

/** One function of a device: its description, current value and setters. The caller renders again only when this value changes. */
export function useFun(device: Partial<DeviceRecord> | undefined, key: FunKey) {
  const deviceId = device?.uuid ?? '';
  const value = useBusValue([`device_fun_val_refresh_${deviceId}`], () => getCurFunVal(deviceId, key));
  const fun = device?.funList?.find(({ funNo }) => funNo === key);
  const names = { ...fun?.funVals, ...device?.mapFunValShowNames?.[key] };
  const offered = fun?.validVals?.length ? fun.validVals.map(String) : Object.keys(names);
  return {
    present: fun !== undefined,
    canControl: !!fun?.canControl,
    /** Empty while the value is unknown. */
    value,
    number: checkParseFloat(value, 0, 6),
    on: checkTrueOrFalse(value),
    minimum: checkParseFloat(fun?.minVal),
    maximum: checkParseFloat(fun?.maxVal),
    step: checkParseFloat(fun?.step, 1),
    /** Decimal places. */
    scale: checkParseInt(fun?.scale, 1),
    unit: fun?.unit ?? '',
    options: offered.map((option) => ({ value: option, name: names[option] ?? option })),
    /** Shows a value without sending it. `hold` keeps pushed ones from undoing it, as under a dragging finger. */
    preview: (next: FunVal, { hold = false } = {}) => applyWrites(deviceId, [{ funNo: key, value: next, hold, storeOnly: true }]),
    /** With `hold`, other values that the device reports are held back until it reports this one, for ten seconds at most. */
    send: (next: FunVal, { hold = false } = {}) => applyWrites(deviceId, [{ funNo: key, value: next, hold }]),
  };
}
