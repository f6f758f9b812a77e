// A power sequencer has one function for each channel (`commonseqpower`), or one JSON object for all of them (`seqpower`).
import { checkParseInt, checkParseJson, checkTrueOrFalse } from '#/core/format/check';
import type { Write } from '#/core/home/control';
import type { FunValMap } from '#/core/home/values';
import type { DeviceRecord } from '#/service/records';

export type SequencerChannel = { number: number; name: string | undefined; on: boolean; toggle: Write };

/** All channel numbers up to the highest known one. With only a few known, the device hasn't reported all: the usual model has eight. */
function numbersUpTo(known: readonly number[]) {
  const length = Math.max(...known, known.length <= 3 ? 8 : 0);
  return Array.from({ length }, (_, index) => index + 1);
}

export function channelsOf(device: Partial<DeviceRecord>, values: FunValMap): SequencerChannel[] {
  const named = (number: number) => ({ number, name: device.properties?.[`cname${number}`] || undefined });
  if (device.pageType === 'seqpower') {
    // The states by channel number, where "0" stands for all channels.
    const states = checkParseJson(values.channelswitch);
    const known = Object.keys(typeof states === 'object' ? states : {}).map((key) => checkParseInt(key));
    return numbersUpTo(known.filter((number) => number > 0)).map((number) => {
      const on = checkTrueOrFalse(states[number]);
      // Only the one channel is sent, which must not replace the stored whole.
      return { ...named(number), on, toggle: { funNo: 'channelswitch', value: JSON.stringify({ [number]: !on }), sendOnly: true } };
    });
  }
  const numbers = (device.funList ?? []).flatMap(({ funNo }) => /^chan(\d+)$/.exec(funNo)?.[1] ?? []).map(Number);
  return numbers
    .sort((one, other) => one - other)
    .map((number) => {
      const funNo = `chan${number}` as const;
      const on = checkTrueOrFalse(values[funNo]);
      return { ...named(number), on, toggle: { funNo, value: !on, hold: true } };
    });
}
