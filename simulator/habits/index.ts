import type { World } from '../world';
import { accustom } from './devices';

/** The plainer manners of real services and devices, which a simulated home can take on one by one. */
export const habits = {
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

export type Habit = keyof typeof habits;

const isHabit = (name: string): name is Habit => Object.hasOwn(habits, name);

/** Reads names such as "numbersAsText,noObj", or "all". */
function readHabits(names = ''): Habit[] {
  if (names === 'all') return Object.keys(habits).filter(isHabit);
  return names
    .split(',')
    .filter(Boolean)
    .map((name) => {
      if (!isHabit(name)) throw new Error(`There is no habit "${name}", only ${Object.keys(habits).join(', ')} and all.`);
      return name;
    });
}

export const hasHabit = ({ world }: { world: World }, habit: Habit) => world.habits.has(habit);

/** In place of those that it has. What devices have become by a habit, they stay. */
export function takeOn(world: World, names?: string) {
  world.habits = new Set(readHabits(names));
  for (const { devices } of world.homes) for (const device of devices) accustom(world, device);
}
