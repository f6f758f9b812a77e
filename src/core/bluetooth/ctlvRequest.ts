// Requests to read an attribute, write one or invoke a command. An element is a control byte, a tag byte and a value.
import { intToHexLittleEndian, wholeBytes } from './hexText';

/** Hexadecimal texts in wire order (little-endian). A field that is empty or missing is left out of the message. */
export type CtlvPath = { group?: string; nodeId?: string; endpoint?: string; cluster: string; attr?: string; command?: string };

export enum WirelessValueType {
  Int = 0,
  Bool = 1,
  String = 2,
  Hex = 3,
  Array = 4,
}

export const Tag = { group: '00', node: '01', endpoint: '02', cluster: '03', member: '04', value: '05' } as const;
const Control = { uint8: '24', uint16: '25', uint32: '26', uint64: '27', false: '28', true: '29', array: '36', end: '18' } as const;
const Operation = { read: '01', write: '03', invoke: '06' } as const;

const controlByBytes: Record<number, string> = { 1: Control.uint8, 2: Control.uint16, 4: Control.uint32, 8: Control.uint64 };

export const getCTLV_TAG1_UINT16_Number = (tag: string, value: number) => Control.uint16 + tag + intToHexLittleEndian(value, 4);
export const getCTLV_TAG1_Bool = (tag: string, flag: boolean) => (flag ? Control.true : Control.false) + tag;

const field = (control: string, tag: string, hex?: string) => (hex ? control + tag + hex : '');

/** The value element. Throws for a value of a size that the format can't carry. */
export function getValueSend(value?: string, kind?: WirelessValueType) {
  if (!value) return '';
  if (kind === WirelessValueType.Bool) return getCTLV_TAG1_Bool(Tag.value, value === 'true');
  if (kind === WirelessValueType.Array) return Control.array + Tag.value + value + Control.end;
  const hex = kind === WirelessValueType.Int ? intToHexLittleEndian(Number(value)) : wholeBytes(value);
  const control = controlByBytes[hex.length / 2];
  if (!control) throw new RangeError(`A value of ${hex.length / 2} bytes has no encoding.`);
  return control + Tag.value + hex;
}

const getMsgHead = ({ group, nodeId, endpoint, cluster }: CtlvPath, operation: string) =>
  [
    `00050000${operation}${Control.array}00`,
    field(Control.uint16, Tag.group, group),
    field(Control.uint16, Tag.node, nodeId),
    field(Control.uint8, Tag.endpoint, endpoint),
    Control.uint16 + Tag.cluster + cluster,
  ].join('');

function frame(path: CtlvPath, operation: string, elements: string) {
  const message = getMsgHead(path, operation) + elements + Control.end;
  return `02${intToHexLittleEndian(message.length / 2, 4)}${message}`;
}

export const readFrame = (path: CtlvPath) => frame(path, Operation.read, field(Control.uint16, Tag.member, path.attr));

export const writeFrame = (path: CtlvPath, value?: string, kind?: WirelessValueType) =>
  frame(path, Operation.write, field(Control.uint16, Tag.member, path.attr) + getValueSend(value, kind));

export const commandFrame = (path: CtlvPath, value?: string, kind?: WirelessValueType) =>
  frame(path, Operation.invoke, field(Control.uint8, Tag.member, path.command) + getValueSend(value, kind));
