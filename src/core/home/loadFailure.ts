import { onHomeSwitch } from '../account/session';
import { emitMsg } from '../events/bus';
import type { Reply } from '../request/client';

/** The parts of a home that are loaded by separate requests. */
export type HomePart = 'mainPage' | 'values' | 'rooms' | 'devices' | 'scenes';

const transportFaults: readonly Reply['fault'][] = ['offline', 'timeout', 'unavailable'];

/** The parts that are being repeated because the service has refused them. */
const repeated = new Set<HomePart>();
onHomeSwitch(() => repeated.clear());

/**
 * Has the catch-up reload a part if its request failed: one that failed in transport until it comes, and a refused one once. The service may
 * have refused it by mistake, but mostly it would do so again. The values are asked for until they come in any case: without them the phone
 * would go on showing how the home was.
 */
export function repeatFailed(part: HomePart, { code, fault }: Pick<Reply, 'code' | 'fault'>) {
  const wasRepeated = repeated.delete(part);
  if (code === '200' || fault === 'stale') return;
  if (part !== 'values' && !transportFaults.includes(fault)) {
    if (wasRepeated) return;
    repeated.add(part);
  }
  emitMsg('home_load_failed', part);
}

/** The same for a request that rejects when it fails. */
export const repeatingFailed = <T>(part: HomePart, request: Promise<T>) =>
  request.then(
    (answer) => {
      repeatFailed(part, { code: '200' });
      return answer;
    },
    (reply: Reply) => {
      repeatFailed(part, reply);
      throw reply;
    },
  );
