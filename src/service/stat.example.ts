import type { Examples } from './example';

export const stat: Examples<'stat'> = {
  getDeviceFunDiffStatHourLog: { list: [{ time: Date.UTC(2025, 5, 1), val: 1.4 }] },
  getDeviceFunDiffStatDayLog: { list: [{ time: Date.UTC(2025, 5, 1), val: 1.4 }] },
  getDeviceFunDiffStatMonthLog: { list: [{ time: Date.UTC(2025, 5, 1), val: 1.4 }] },
  getDeviceFunMMStatHourLog: { list: [{ time: Date.UTC(2025, 5, 1), maxVal: 24 }] },
  getDeviceFunMMStatDayLog: { list: [{ time: Date.UTC(2025, 5, 1), maxVal: 24 }] },
  getDeviceFunMMStatMonthLog: { list: [{ time: Date.UTC(2025, 5, 1), maxVal: 24 }] },
};
