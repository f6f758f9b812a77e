import { membersOf } from '../../device/behaviour';
import type { Chore, Upkeep } from './upkeep';

const librarySync: Chore = {
  start: (command) => (membersOf(command).type === 'local' ? { syncstatus: '1' } : undefined),
  ms: 3000,
  end: { syncstatus: '2' },
};

export const simple: Record<string, Upkeep> = {
  wise: { chores: { syncResource: librarySync } },
  sbk: { chores: { syncResource: librarySync } },
  miyue: { chores: { syncResource: librarySync } },
};
