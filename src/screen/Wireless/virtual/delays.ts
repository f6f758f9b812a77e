import { pickPositions } from '#/common/overlay/pickPositions';
import { joinWords, spaceNumbers } from '#/core/format/words';
import { textNow } from '#/locales/text';

/** Minutes and seconds, or hours and minutes. Each unit is 60 of the next. */
const scales = {
  seconds: { unit: 1, large: 10, wheels: ['min', 'second'], one: ['min_desc', 'sec_desc'], both: 'combined_value1_min_value2_sec' },
  minutes: { unit: 60, large: 5, wheels: ['hour', 'min'], one: ['hour_desc', 'min_desc'], both: 'combined_value1_hour_value2_min' },
} as const;

type Scale = keyof typeof scales;

const partsOf = (seconds: number, { unit }: { unit: number }) => {
  const count = Math.floor(seconds / unit);
  return [Math.floor(count / 60), count % 60] as const;
};

export function delayText(seconds: number, scale: Scale) {
  const { one, both } = scales[scale];
  const [large, small] = partsOf(seconds, scales[scale]);
  if (large > 0 && small > 0) return spaceNumbers(textNow(both, { value1: large, value2: small }));
  if (large > 0) return joinWords(large, textNow(one[0]));
  return small > 0 ? joinWords(small, textNow(one[1])) : textNow('immediately');
}

/** Gives the confirmed delay in seconds. `onTurn` hears of every turn of a wheel. */
export async function askDelay(seconds: number, scale: Scale, onTurn?: (seconds: number) => void) {
  const { unit, large, wheels } = scales[scale];
  const secondsAt = ([many = 0, few = 0]: readonly number[]) => (many * 60 + few) * unit;
  const wheel = (length: number, name: (typeof wheels)[number]) => Array.from({ length }, (_, index) => joinWords(index, textNow(name)));
  const picked = await pickPositions(
    textNow('select_time'),
    partsOf(seconds, scales[scale]),
    [wheel(large, wheels[0]), wheel(60, wheels[1])],
    onTurn && ((rows) => onTurn(secondsAt(rows))),
  );
  return picked && secondsAt(picked);
}
