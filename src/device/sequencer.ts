// A power sequencer has one function for each channel (`commonseqpower`), or one JSON object for all of them (`seqpower`).
import { checkParseJson, checkTrueOrFalse } from '#/core/format/check';
import type { Write } from '#/core/home/control';
import type { FunValMap } from '#/core/home/values';
import type { DeviceRecord } from '#/service/records';
import { checkHasFun } from './funs';

export type SequencerChannel = { number: number; name: string | undefined; on: boolean; toggle: Write };

/** Few values mean that the device hasn't reported them all. The usual model has eight channels. */
const numbersUpTo = (count: number) => Array.from({ length: count <= 3 ? 8 : count }, (_, index) => index + 1);

export function channelsOf(device: Partial<DeviceRecord>, values: FunValMap): SequencerChannel[] {
  const named = (number: number) => ({ number, name: device.properties?.[`cname${number}`] || undefined });
  if (device.pageType === 'seqpower') {
    const states = checkParseJson(values.channelswitch);
    // "0" stands for all channels.
    const count = typeof states === 'object' ? Object.keys(states).filter((key) => key !== '0').length : 0;
    return numbersUpTo(count).map((number) => {
      const on = checkTrueOrFalse(states[number]);
      // Only the one channel is sent, which must not replace the stored whole.
      return { ...named(number), on, toggle: { funNo: 'channelswitch', value: JSON.stringify({ [number]: !on }), sendOnly: true } };
    });
  }
  return numbersUpTo(Object.keys(values).filter((key) => key.startsWith('chan')).length).flatMap((number) => {
    const funNo = `chan${number}` as const;
    const on = checkTrueOrFalse(values[funNo]);
    return checkHasFun(device, funNo) ? { ...named(number), on, toggle: { funNo, value: !on, hold: true } } : [];
  });
}
