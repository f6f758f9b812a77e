// The electrical readings of plugs and breakers, as their pages show them.
import { checkParseFloat, checkParseInt } from '#/core/format/check';
import type { FunValMap } from '#/core/home/values';
import type { TextKey } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { checkHasFun } from './funs';

/** `phase` follows the label. */
export type MeterReading = { funNo: string; text: string; label: TextKey; phase?: string };

type Column = Omit<MeterReading, 'text'> & { format: (value: string | undefined) => string };

const asStored = (unit: string) => (value?: string) => `${value || 0}${unit}`;
const wholeOrDash = (unit: string) => (value?: string) => `${value ? checkParseInt(value) : '-'}${unit}`;
const volts = (value?: string) => `${checkParseInt(value)}V`;
const milliamperes = (value?: string) => `${checkParseInt(Number(value) * 1000)}mA`;

const phases = (quantity: string, label: TextKey, format: Column['format']) => ({
  needs: `ap_${quantity}`,
  columns: ['A', 'B', 'C'].map((phase) => ({ funNo: `${phase.toLowerCase()}p_${quantity}`, label, phase, format })),
});

const plugColumns: Column[] = [
  { funNo: 'power', label: 'Power', format: wholeOrDash('w') },
  { funNo: 'energy', label: 'electric_energy', format: wholeOrDash('kW·h') },
];

const breakerCards: { needs: string; columns: Column[] }[] = [
  {
    needs: 'electric',
    columns: [
      { funNo: 'power', label: 'Power', format: asStored('W') },
      { funNo: 'voltage', label: 'voltage', format: volts },
      { funNo: 'electric', label: 'Current', format: milliamperes },
    ],
  },
  phases('power', 'Power', asStored('W')),
  phases('voltage', 'voltage', volts),
  phases('current', 'Current', milliamperes),
  {
    needs: 'energy',
    columns: [
      { funNo: 'leakage', label: 'residual_current', format: milliamperes },
      { funNo: 'temp', label: 'temp', format: asStored('℃') },
      { funNo: 'energy', label: 'electric_energy', format: (value) => `${checkParseFloat(value).toFixed(2)}kwh` },
    ],
  },
];

const read = (columns: Column[], values: FunValMap): MeterReading[] =>
  columns.map(({ format, ...column }) => ({ ...column, text: format(values[column.funNo]) }));

export const plugReadings = (device: Partial<DeviceRecord>, values: FunValMap) =>
  read(plugColumns, values).filter(({ funNo }) => checkHasFun(device, funNo));

/** One list for each card. A card shows all its columns, also those whose function the breaker lacks. */
export const breakerReadings = (device: Partial<DeviceRecord>, values: FunValMap) =>
  breakerCards.filter(({ needs }) => checkHasFun(device, needs)).map(({ columns }) => read(columns, values));
