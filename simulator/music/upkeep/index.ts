import { text } from '../../cloud/handler';
import type { Behaviour } from '../../device/behaviour';
import type { Device, Home } from '../../world';
import { backAudio } from './backAudio';
import { marksOf } from './marks';
import { leaveRadio, playRadio } from './radio';
import { simple } from './simple';
import { smatek } from './smatek';
import type { Report, Upkeep } from './upkeep';
import { yodar } from './yodar';

const hosts: Partial<Record<string, Upkeep>> = { ...backAudio, ...simple, ...smatek, ...yodar };

export { marksOf };

/** Undefined for a request that the host doesn't know. */
export const answerOf = (request: Record<string, unknown>, device: Device, home: Home, report: Report) =>
  hosts[device.pageType]?.answers?.[text(request.funNo ?? request.type)]?.(request, device, home, report);

/** A host that plays, and looks after the rest as well. How long a chore still takes is in `inner`, by its function. */
export const withUpkeep =
  (play: Behaviour): Behaviour =>
  (device, write, ms) => {
    const { chores = {}, radio } = hosts[device.pageType] ?? {};
    const onAir = radio && playRadio(radio, device, write);
    const step = onAir ?? play(device, write, ms);
    const values = { ...step.values };
    const inner = { ...step.inner };
    if (radio && !onAir) Object.assign(values, leaveRadio(radio, device, write, inner));
    const waits: number[] = [];
    for (const [funNo, { start, ms: takes = 0, end }] of Object.entries(chores)) {
      const started = write?.funNo === funNo ? start(write.funVal, device) : undefined;
      Object.assign(values, started);
      const left = started ? takes : (device.inner[funNo] ?? 0) - ms;
      if (left > 0) {
        inner[funNo] = left;
        waits.push(left);
      } else if (!started && device.inner[funNo]) Object.assign(values, end);
    }
    Object.assign(values, marksOf(device, { inner, values: { ...device.values, ...values } }));
    const again = Math.min(step.again ?? Infinity, ...waits);
    return { ...step, values, inner, again: again === Infinity ? undefined : again };
  };
