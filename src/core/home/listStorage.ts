import { number, optionalText, setting } from '../storage/setting';

export type Keyed = { uuid: string };

/** Where a home's records lie between two starts. */
export type ListStorage<T> = {
  /** Nothing when they are missing or damaged. */
  read(homeId: string): T[] | undefined;
  /** Says whether the store took all of them. */
  write(homeId: string, records: readonly T[]): boolean;
};

// A JSON object with one record a line. The lines keep the order: an object sorts ids that look like numbers.
const pack = (records: readonly Keyed[]) =>
  `{\n${records.map((record) => `${JSON.stringify(record.uuid)}:${JSON.stringify(record)}`).join(',\n')}}`;

function unpack<T extends Keyed>(text = ''): T[] | undefined {
  try {
    const table = JSON.parse(text) as Record<string, T | null>;
    if (typeof table !== 'object' || Array.isArray(table)) return undefined;
    const byLine = text.split('\n').map((line) => line.slice(1, line.indexOf('"', 1)));
    return [...new Set([...byLine, ...Object.keys(table)])].flatMap((uuid) => (table[uuid] ? { ...table[uuid], uuid } : []));
  } catch {
    return undefined;
  }
}

/** All records under one key. */
export function singleKeyStorage<T extends Keyed>(name: string): ListStorage<T> {
  const all = setting((homeId: string) => `${name}_${homeId}`, optionalText());
  return { read: (homeId) => unpack(all.get(homeId)), write: (homeId, records) => all.set(homeId, pack(records)) };
}

const CHUNK = 100;
/** A damaged count must not keep us removing for ever. */
const MOST_CHUNKS = 1000;

/** A hundred records a key, so that changing one doesn't write thousands. */
export function chunkedStorage<T extends Keyed>(name: string, storable: (record: T) => T): ListStorage<T> {
  const count = setting((homeId: string) => `${name}ChunkCount_${homeId}`, number());
  const chunk = setting((homeId: string, index: number) => `${name}Chunk_${homeId}_${index}`, optionalText());
  const earlierForm = setting((homeId: string) => `${name}_${homeId}`, optionalText());
  let written: { homeId: string; records: readonly T[] } | undefined;

  function write(homeId: string, records: readonly T[]) {
    const before = written?.homeId === homeId ? written.records : [];
    const [oldCount, newCount] = [count.get(homeId), Math.ceil(records.length / CHUNK)];
    const taken = Array.from({ length: newCount }).every((_, index) => {
      const cut = (all: readonly T[]) => all.slice(index * CHUNK, (index + 1) * CHUNK);
      const [now, then] = [cut(records), cut(before)];
      const isStored = now.length === then.length && now.every((record, at) => record === then[at]);
      return isStored || chunk.set(homeId, index, pack(now.map(storable)));
    });
    // Half a list is of no use, and would leave no room for the settings.
    const kept = taken ? newCount : 0;
    for (let index = kept; chunk.get(homeId, index) || index < Math.min(oldCount, MOST_CHUNKS); index++) chunk.remove(homeId, index);
    if (taken) earlierForm.remove(homeId);
    written = taken ? { homeId, records } : undefined;
    return count.set(homeId, kept) && taken;
  }

  function read(homeId: string) {
    written = undefined;
    const chunks = count.get(homeId);
    if (chunks <= 0) {
      const records = unpack<T>(earlierForm.get(homeId));
      if (records) write(homeId, records);
      return records;
    }
    const records: T[] = [];
    for (let index = 0; index < chunks; index++) {
      const some = unpack<T>(chunk.get(homeId, index));
      if (!some) return undefined;
      records.push(...some);
    }
    written = { homeId, records };
    return records;
  }

  return { read, write };
}
