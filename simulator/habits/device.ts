// How devices take writes and report values.
import { CategoryEnum } from '#/device/categories';
import { functionsOf } from '#/device/functions';
import { isPageType } from '#/device/kinds';
import { funEntries, type FunKey } from '#/service/funKey';
import type { FunValues } from '#/service/records';
import type { Write } from '../device/behaviour';
import { unitsInSecond } from '../films/player';
import { dialectOf } from '../music/dialects';
import type { Simulation } from '../simulation';
import type { Device, World } from '../world';
import { hasHabit } from '.';

type Habits = { world: World };

/** Codes and counts stay whole. */
const mayHaveDecimals = ({ pageType }: Device, funNo: FunKey) => isPageType(pageType) && functionsOf(pageType)[funNo]?.form === 'number';

/** Values as the device says them. */
export const asReported = (simulation: Habits, device: Device, funs: FunValues): FunValues =>
  hasHabit(simulation, 'ownForm')
    ? Object.fromEntries(
        funEntries(funs).map(([funNo, value]) => [funNo, mayHaveDecimals(device, funNo) && /^-?\d+$/.test(value) ? `${value}.0` : value]),
      )
    : funs;

function secondOf({ pageType, categoryId }: Device, funNo: string) {
  if (funNo === 'playpos') return unitsInSecond(pageType);
  const { position, seekPerSecond } = dialectOf(pageType);
  return categoryId === CategoryEnum.music && funNo === position[0] ? (seekPerSecond ?? position[1]) : 0;
}

/** What a device makes of a written value: a player goes on at a place near the sought one. */
export const asTaken = (simulation: Habits, device: Device, write: Write): Write => {
  const second = hasHabit(simulation, 'roughSeek') ? secondOf(device, write.funNo) : 0;
  return second ? { ...write, funVal: String(Number(write.funVal) + second) } : write;
};

const lateMs = { lateEcho: 4000, lateCloud: 3000 };

/** Does something at once, or with that habit a while later. */
export function mayBeLate(simulation: Pick<Simulation, 'world' | 'after'>, habit: keyof typeof lateMs, act: () => unknown) {
  if (hasHabit(simulation, habit)) simulation.after(lateMs[habit], act);
  else act();
}
