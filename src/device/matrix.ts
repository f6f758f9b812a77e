// Video matrices: which input each output shows. Their inputs and names are the service's.
import { checkTrueOrFalse } from '#/core/format/check';
import type { FunValMap } from '#/core/home/values';
import { text } from '#/core/request/readers';
import type { DeviceRecord } from '#/service/records';
import type { MatrixChannel } from '#/service/videoMatrix';
import { checkHasFun } from './funs';

/** `input` is a channel number, and empty while nothing is routed to it. */
export type MatrixOutput = { no: string; input: string; on: boolean; canSwitch: boolean };

const NUMBERS = ['1', '2', '3', '4', '5', '6', '7', '8'] as const;

/** The outputs of a matrix that has functions for each of them. */
export const outputsByFunction = (device: Partial<DeviceRecord>, values: FunValMap): MatrixOutput[] =>
  NUMBERS.filter((no) => `output${no}` in values && checkHasFun(device, `output${no}`)).map((no) => {
    const input = values[`output${no}`] ?? '';
    return {
      no,
      input,
      on: checkTrueOrFalse(values[`switch_output${no}`]),
      canSwitch: !!input && checkHasFun(device, `switch_output${no}`),
    };
  });

/** The outputs of a matrix that reports all of them as one value, and all routes as another. */
export const outputsOfReport = (switches: Record<string, unknown>, routes: Record<string, unknown>): MatrixOutput[] =>
  Object.entries(switches).map(([no, on]) => ({ no, input: text(routes[no]) ?? '', on: checkTrueOrFalse(on), canSwitch: true }));

/** The channels of an answer. Without its number one can be neither shown nor changed. */
export const numbered = (channels: readonly Partial<MatrixChannel>[] | undefined) =>
  channels?.filter((channel): channel is MatrixChannel => channel.channelNo !== undefined);

export const channelOf = (channels: readonly MatrixChannel[], no: string) => channels.find(({ channelNo }) => String(channelNo) === no);

type Frame = { x: number; y: number; width: number; height: number };

/** The output under a finger, by its position. Beyond the right edge the last column counts. */
export function outputAt(finger: { x: number; y: number }, area: Frame, columns: number, count: number) {
  const rows = Math.ceil(count / columns);
  const row = Math.floor(((finger.y - area.y) / area.height) * rows);
  const column = Math.min(Math.floor(((finger.x - area.x) / area.width) * columns), columns - 1);
  const position = row * columns + column;
  return row >= 0 && column >= 0 && position < count ? position : undefined;
}
