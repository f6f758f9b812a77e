import { makeAnnouncer } from './announce';
import { makeClock } from './clock';
import { makeActivity } from './device/activity';
import { makeJournal } from './history/journal';
import { makeWorld } from './homes';
import type { Fault } from './operator/faults';
import { makeLog } from './operator/log';
import { makeApple } from './outside/apple';

/** One running simulated home. Whatever changes lives here, never in a module, so that many can run in one process. */
export type Simulation = ReturnType<typeof makeSimulation>;

export function makeSimulation(print: (line: string) => void, closing: AbortSignal) {
  const world = makeWorld();
  return {
    world,
    journal: makeJournal(world),
    operator: {
      log: makeLog(),
      faults: [] as Fault[],
      /** Which live channels take connections. */
      channels: { cloud: true, local: true },
      /** How often each known path was asked that has no handler. */
      unanswered: {} as Record<string, number>,
    },
    apple: makeApple(),
    activity: makeActivity(),
    ...makeAnnouncer(),
    print,
    ...makeClock(world, closing),
  };
}
