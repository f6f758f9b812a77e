import type { World } from '../world';
import { applyQuirks } from './devices';

/** How real services and devices differ from a fresh simulated home. Each can be switched on by itself. */
export const quirks = {
  numbersAsText: 'Numbers and flags are text; ids are numbers, and taken only as text',
  anyCase: 'Page types are spelled in any case, such as "Defaultplug"',
  clearedIsNull: 'What is empty or was cleared is null',
  noDefaults: 'Answers leave out what is 0, false, empty or as it is for a new one',
  ownDevices: "The home's list of devices lacks parts of others and variables",
  noObj: 'A success has no "obj" where there is nothing',
  ownForm: 'Devices report "25.0" where they were sent "25"',
  lateEcho: 'Devices answer after four seconds',
  roughSeek: 'Players go on a second beside the sought position',
  refusesUnknown: 'Devices refuse a function that they lack',
  offeredTicked: 'Bound devices are offered ticked for every binding',
  lateCause: 'An alarm tells its cause after two seconds',
  wordedLevel: 'An alarm tells its level in a word',
  bareFirstPage: 'A film library begins with a page of folders, a search for songs with a page that may not be played',
  ownZones: 'Music hosts have a zone volume that differs from their volume, or report none',
  lateGateway: 'A new gateway comes online after a minute',
  noUnits: 'Sensors tell no units',
  lateCloud: "A maker's cloud gives a changed setting after three seconds",
};

export type Quirk = keyof typeof quirks;

const isQuirk = (name: string): name is Quirk => Object.hasOwn(quirks, name);

/** Reads names such as "numbersAsText,noObj", or "all". */
function readQuirks(names = ''): Quirk[] {
  if (names === 'all') return Object.keys(quirks).filter(isQuirk);
  return names
    .split(',')
    .filter(Boolean)
    .map((name) => {
      if (!isQuirk(name)) throw new Error(`There is no quirk "${name}", only ${Object.keys(quirks).join(', ')} and all.`);
      return name;
    });
}

export const hasQuirk = ({ world }: { world: World }, quirk: Quirk) => world.quirks.has(quirk);

/** Replaces those that are on. What a quirk has changed in a device stays changed. */
export function setQuirks(world: World, names?: string) {
  world.quirks = new Set(readQuirks(names));
  for (const { devices } of world.homes) for (const device of devices) applyQuirks(world, device);
}
