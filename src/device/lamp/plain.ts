// Lights that can't be dimmed.
import { checkParseInt } from '#/core/format/check';
import { hsv2Hex } from '#/core/format/color';
import { checkFunCanRead, checkHasFun } from '../funs';
import { isLit, turn } from '../light';
import { AMBER, type Lamp, type LampRules } from './lamp';

export const onOff: LampRules = {
  lit: ({ device, values }) => isLit(device, values),
  power: ({ device, values }) => turn(device, values, !isLit(device, values)),
  shows: ({ device, values }) => ({ block: isLit(device, values) ? AMBER : undefined }),
};

/** Some of these only take a hue and never tell it, so the panel keeps the one that it shows. */
export const ambient: LampRules = {
  ...onOff,
  follow({ device, values }, before) {
    const isReported = values.hue2 !== before.hue2 && (before.hue2 === undefined || checkFunCanRead(device, 'hue2'));
    return isReported ? { hue: checkParseInt(values.hue2) } : {};
  },
  shows: ({ device, values, view }) => ({ block: isLit(device, values) ? hsv2Hex(view.hue, 100, 100) : undefined }),
};

const gangs = ([1, 2, 3, 4] as const).map((number) => ({ number, funNo: `switch${number}` as const }));

/** The gangs of a wall switch. One that names none gets all four. */
export function gangsOf(device: Lamp['device']) {
  const named = gangs.filter(({ funNo }) => checkHasFun(device, funNo));
  return named.length > 0 ? named : gangs;
}
