import { functionsOf, type FunctionFacts } from '#/device/functions';
import { allPageTypes } from '#/device/kinds';
import type { DeviceRecord } from '#/service/records';

/** The table of functions spells some units otherwise than devices do. */
const units: Record<string, string> = { '°C': '℃' };

function valueOf({ form, min = 0, max = 100 }: FunctionFacts, on: boolean) {
  if (form === 'flag') return String(on);
  if (form === 'choice') return on ? '1' : '0';
  return form === 'int' || form === 'number' ? String(Math.round(min + (max - min) * (on ? 0.6 : 0.1))) : '';
}

/** A device of every kind, named after it, with all the functions that it may have. */
export const sampleDevices = (on: boolean, online: boolean) =>
  allPageTypes.map((pageType) => {
    const funs = Object.entries(functionsOf(pageType));
    const funList = funs.map(([funNo, { min, max, unit = '', choices = {} }]) => ({
      funNo,
      canControl: true,
      minVal: min,
      maxVal: max,
      unit: units[unit] ?? unit,
      validVals: Object.keys(choices),
    }));
    const device: DeviceRecord = { uuid: `sample-${pageType}`, name: pageType, pageType, online, roomId: '1', desc: 'Hall', funList };
    const values = Object.fromEntries(funs.map(([funNo, facts]) => [funNo, valueOf(facts, on && funNo !== 'lockingstate')]));
    return { device, values };
  });
