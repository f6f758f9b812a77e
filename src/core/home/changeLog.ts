type Entry = { removedAt?: number; fields: Map<string, { value: unknown; asOf: number }> };

/** Records when each field of a record changed and when a record was removed, because responses and pushes arrive out of order. */
export function createChangeLog() {
  const entries = new Map<string, Entry>();
  const entryOf = (id: string) => entries.get(id) ?? (entries.set(id, { fields: new Map() }).get(id) as Entry);
  return {
    note(id: string, part: object, asOf: number) {
      const { fields } = entryOf(id);
      for (const [name, value] of Object.entries(part)) if ((fields.get(name)?.asOf ?? asOf) <= asOf) fields.set(name, { value, asOf });
    },
    noteRemoval: (id: string, removedAt: number) => void entries.set(id, { removedAt, fields: new Map() }),
    /** The fields that changed after a timestamp. With `among`, only those that it has, too. */
    since: (id: string, timestamp: number, among?: object): Record<string, unknown> =>
      Object.fromEntries(
        [...(entries.get(id)?.fields ?? [])].flatMap(([name, { value, asOf }]) =>
          asOf > timestamp && (!among || name in among) ? [[name, value]] : [],
        ),
      ),
    removedSince: (id: string, timestamp: number) => (entries.get(id)?.removedAt ?? timestamp) > timestamp,
    clear: () => entries.clear(),
  };
}
