import { json, loginSetting, number, optionalText } from '../storage/setting';

export type Keyed = { uuid: string };

/** Persists a home's list of records between app starts. */
export type ListStorage<T> = {
  /** Returns undefined if the list is missing or damaged. */
  read(homeId: string): T[] | undefined;
  /** Returns whether all records were stored. */
  write(homeId: string, records: readonly T[]): boolean;
  /** By home: the ids of those records that came with something else than the home's list. */
  others: { get(homeId: string): readonly string[]; set(homeId: string, ids: readonly string[]): boolean };
};

const othersOf = (name: string) => loginSetting((homeId: string) => `${name}Others_${homeId}`, json<readonly string[]>([]));

// A JSON object with one record per line. The order is read from the lines, because objects sort numeric keys.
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
  const all = loginSetting((homeId: string) => `${name}_${homeId}`, optionalText());
  return { read: (homeId) => unpack(all.get(homeId)), write: (homeId, records) => all.set(homeId, pack(records)), others: othersOf(name) };
}

const CHUNK = 100;
/** Bounds the cleanup loop in case the stored count is damaged. */
const MAX_CHUNKS = 1000;

/** Stores a hundred records per key, so that changing one doesn't rewrite thousands. */
export function chunkedStorage<T extends Keyed>(name: string, storable: (record: T) => T): ListStorage<T> {
  const count = loginSetting((homeId: string) => `${name}ChunkCount_${homeId}`, number());
  const chunk = loginSetting((homeId: string, index: number) => `${name}Chunk_${homeId}_${index}`, optionalText());
  const legacyKey = loginSetting((homeId: string) => `${name}_${homeId}`, optionalText());
  let written: { homeId: string; records: readonly T[] } | undefined;

  function write(homeId: string, records: readonly T[]) {
    const before = written?.homeId === homeId ? written.records : [];
    const oldCount = count.get(homeId);
    const newCount = Math.ceil(records.length / CHUNK);
    const succeeded = Array.from({ length: newCount }).every((_, index) => {
      const cut = (all: readonly T[]) => all.slice(index * CHUNK, (index + 1) * CHUNK);
      const now = cut(records);
      const then = cut(before);
      const isStored = now.length === then.length && now.every((record, at) => record === then[at]);
      return isStored || chunk.set(homeId, index, pack(now.map(storable)));
    });
    // If the store is full, remove all chunks: a partial list is useless and would leave no space for settings.
    const kept = succeeded ? newCount : 0;
    for (let index = kept; chunk.get(homeId, index) || index < Math.min(oldCount, MAX_CHUNKS); index++) chunk.remove(homeId, index);
    if (succeeded) legacyKey.remove(homeId);
    written = succeeded ? { homeId, records } : undefined;
    return count.set(homeId, kept) && succeeded;
  }

  function read(homeId: string) {
    written = undefined;
    const chunks = count.get(homeId);
    if (chunks <= 0) {
      const records = unpack<T>(legacyKey.get(homeId));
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

  return { read, write, others: othersOf(name) };
}
