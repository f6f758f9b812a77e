import type { State } from '../device/behaviour';
import { stateOf } from '../state';

/** The large commands that a host can fetch from the service, by their reference. */
export const largeCommands = stateOf((_device: State) => new Map<string, string>());
