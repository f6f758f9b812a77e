// How devices take writes and report values.
import { functionsOf } from '#/device/functions';
import { isPageType } from '#/device/kinds';
import { funEntries, type FunKey } from '#/service/funKey';
import { CategoryEnum } from '#/service/kinds';
import type { FunValues } from '#/service/records';
import type { Write } from '../device/behaviour';
import { unitsInSecond } from '../films/player';
import { dialectOf } from '../music/dialects';
import type { Simulation } from '../simulation';
import type { Device, World } from '../world';
import { hasQuirk } from '.';

type Quirks = { world: World };

/** Codes and counts stay whole. */
const mayHaveDecimals = ({ pageType }: Device, funNo: FunKey) => isPageType(pageType) && functionsOf(pageType)[funNo]?.form === 'number';

/** Values as the device says them. */
export const asReported = (simulation: Quirks, device: Device, funs: FunValues): FunValues =>
  hasQuirk(simulation, 'ownForm')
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
export const asTaken = (simulation: Quirks, device: Device, write: Write): Write => {
  const second = hasQuirk(simulation, 'roughSeek') ? secondOf(device, write.funNo) : 0;
  return second ? { ...write, funVal: String(Number(write.funVal) + second) } : write;
};

const lateMs = { lateEcho: 4000, lateCloud: 3000 };

/** Does something at once, or with that quirk after a delay. */
export function mayBeLate(simulation: Pick<Simulation, 'world' | 'after'>, quirk: keyof typeof lateMs, act: () => unknown) {
  if (hasQuirk(simulation, quirk)) simulation.after(lateMs[quirk], act);
  else act();
}
