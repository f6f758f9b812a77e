import type { Simulation } from '../simulation';

/** The plainer manners of real services and devices, which a simulated home can take on one by one. */
export const habits = {
  numbersAsText: 'Numbers and flags are text; ids are numbers, and taken only as text',
  clearedIsNull: 'What is empty or was cleared is null',
  noObj: 'A success has no "obj" where there is nothing',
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
