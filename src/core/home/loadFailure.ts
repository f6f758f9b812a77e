import { emitMsg } from '../events/bus';
import type { Reply } from '../request/client';

/** The parts of a home that are loaded by separate requests. */
export type HomePart = 'mainPage' | 'values' | 'rooms' | 'devices' | 'scenes';

const transportFaults: readonly Reply['fault'][] = ['offline', 'timeout', 'unavailable'];

/** Has the catch-up reload a part whose request failed in transport. A refused request is not repeated: it would be refused again. */
export function retryIfTransportFailed(part: HomePart, reply: Pick<Reply, 'fault'> | undefined) {
  if (transportFaults.includes(reply?.fault)) emitMsg('home_load_failed', part);
}
