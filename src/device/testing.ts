import type { DeviceRecord, FunEntry } from '#/service/records';

/** For tests: a device that has a function for each of its values. `facts` say more of some functions. */
export function deviceWith(pageType: string, values: Record<string, string>, facts: Record<string, Partial<FunEntry>> = {}) {
  const funList = Object.keys({ ...values, ...facts }).map((funNo) => ({ funNo, ...facts[funNo] }));
  const device: DeviceRecord = { uuid: '1', pageType, funList };
  return [device, values] as const;
}
