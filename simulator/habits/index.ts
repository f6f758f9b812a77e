import type { Simulation } from '../simulation';

/** The plainer manners of real services and devices, which a simulated home can take on one by one. */
export const habits = {
  numbersAsText: 'Numbers and flags are text; ids are numbers, and taken only as text',
  anyCase: 'Page types are spelled in any case, such as "Defaultplug"',
  clearedIsNull: 'What is empty or was cleared is null',
  noObj: 'A success has no "obj" where there is nothing',
  ownForm: 'Devices report "25.0" where they were sent "25"',
  lateEcho: 'Devices answer after four seconds',
  roughSeek: 'Players go on a second beside the sought position',
  refusesUnknown: 'Devices refuse a function that they lack',
  offeredTicked: 'Bound devices are offered ticked for every binding',
  lateCloud: "A maker's cloud gives a changed setting after three seconds",
};

export type Habit = keyof typeof habits;

const isHabit = (name: string): name is Habit => Object.hasOwn(habits, name);

/** Reads names such as "numbersAsText,noObj", or "all". */
export function readHabits(names = ''): Habit[] {
  if (names === 'all') return Object.keys(habits).filter(isHabit);
  return names
    .split(',')
    .filter(Boolean)
    .map((name) => {
      if (!isHabit(name)) throw new Error(`There is no habit "${name}", only ${Object.keys(habits).join(', ')} and all.`);
      return name;
    });
}

export const hasHabit = ({ operator }: Pick<Simulation, 'operator'>, habit: Habit) => operator.habits.has(habit);
