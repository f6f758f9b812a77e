import { fieldsIn } from '../fields';
import type { World } from '../world';
import { hasQuirk } from '.';

/** A host's answer to a search: while more follow, the songs of the first page are such as the account may not play. Apps leave these out. */
export function searchAnswer(simulation: { world: World }, { type, pageNum }: Record<string, unknown>, answer: unknown) {
  const { list, total } = fieldsIn(answer);
  const isFirst = type === 'SearchSong' && Number(pageNum) === 1;
  if (!hasQuirk(simulation, 'bareFirstPage') || !isFirst || !Array.isArray(list) || list.length === total) return answer;
  return { list: list.map((song: object) => ({ ...song, privilege: 3 })), total };
}
