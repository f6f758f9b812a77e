// The electrical readings of plugs and breakers, as their pages show them.
import { checkParseFloat, checkParseInt } from '#/core/format/check';
import type { FunValMap } from '#/core/home/values';
import type { TextKey } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import type { DeviceRecord } from '#/service/records';
import { checkHasFun } from './funs';

/** `phase` follows the label. */
export type MeterReading = { funNo: FunKey; text: string; label: TextKey; phase?: string };

type Column = Omit<MeterReading, 'text'> & { format: (value: string | undefined) => string };
type Card = { needs: FunKey; columns: Column[] };

const asStored = (unit: string) => (value?: string) => `${value || 0}${unit}`;
const wholeOrDash = (unit: string) => (value?: string) => `${value ? checkParseInt(value) : '-'}${unit}`;
const volts = (value?: string) => `${checkParseInt(value)}V`;
const milliamperes = (value?: string) => `${checkParseInt(Number(value) * 1000)}mA`;

const phases = (quantity: 'power' | 'voltage' | 'current', label: TextKey, format: Column['format']): Card => ({
  needs: `ap_${quantity}`,
  columns: (['a', 'b', 'c'] as const).map((phase) => ({ funNo: `${phase}p_${quantity}`, label, phase: phase.toUpperCase(), format })),
});

const plugColumns: Column[] = [
  { funNo: 'power', label: 'Power', format: wholeOrDash('w') },
  { funNo: 'energy', label: 'electric_energy', format: wholeOrDash('kW·h') },
];

const breakerCards: Card[] = [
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
