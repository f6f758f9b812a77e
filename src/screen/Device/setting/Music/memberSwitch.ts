import { checkTrueOrFalse } from '#/core/format/check';
import type { Row } from '../kit/rows';
import type { ObjectFun } from '../kit/useObjectFuns';

/** A switch for one member of an object, which is written as 1 or 0. */
export const memberSwitch = ({ members, isKnown, change }: ObjectFun, member: string, title: string, inverse?: boolean): Row => ({
  kind: 'switch',
  title,
  inverse,
  current: checkTrueOrFalse(members[member]),
  disabled: !isKnown,
  write: { service: async (on) => change({ [member]: Number(on === 'true') }) },
});
