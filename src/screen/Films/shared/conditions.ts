// The filters of the movie service: groups of choices, of which each gives at most one pair to the query.
import type { TextKey } from '#/locales/text';
import type { MovieCondition } from './movieInfo';

/** The choice that stands for all, by group. Other groups have none, and start with nothing chosen. */
const allOf: Partial<Record<number, TextKey>> = { 1: 'all_types', 2: 'all_years', 3: 'all_regions' };

export type FilterGroup = { type: number; all?: TextKey; choices: MovieCondition[] };

/** In the order in which the service names them. */
export function filterGroups(conditions: readonly MovieCondition[]): FilterGroup[] {
  const groups = new Map<number, FilterGroup>();
  for (const condition of conditions) {
    const group = groups.get(condition.type) ?? { type: condition.type, all: allOf[condition.type], choices: [] };
    group.choices.push(condition);
    groups.set(condition.type, group);
  }
  return [...groups.values()];
}

/** "1|Drama,3|Asia", in ascending order. An empty value or "0" stands for all. */
export const condOf = (chosen: Readonly<Record<number, string>>) =>
  Object.entries(chosen)
    .filter(([, value]) => value && value !== '0')
    .sort(([one], [other]) => Number(one) - Number(other))
    .map(([type, value]) => `${type}|${value}`)
    .join(',');
