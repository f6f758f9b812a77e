type Entry = { removedAt?: number; fields: Map<string, { value: unknown; asOf: number }> };

/** What has been heard of single records, and of which `nextTimestamp` it is true: answers and pushes overtake each other. */
export function createChangeLog() {
  const entries = new Map<string, Entry>();
  const entryOf = (id: string) => entries.get(id) ?? (entries.set(id, { fields: new Map() }).get(id) as Entry);
  return {
    note(id: string, part: object, asOf: number) {
      const { fields } = entryOf(id);
      for (const [name, value] of Object.entries(part)) if ((fields.get(name)?.asOf ?? asOf) <= asOf) fields.set(name, { value, asOf });
    },
    noteRemoval: (id: string, removedAt: number) => void entries.set(id, { removedAt, fields: new Map() }),
    /** The fields that are newer than a moment. */
    since: (id: string, moment: number): Record<string, unknown> =>
      Object.fromEntries([...(entries.get(id)?.fields ?? [])].flatMap(([name, { value, asOf }]) => (asOf > moment ? [[name, value]] : []))),
    removedSince: (id: string, moment: number) => (entries.get(id)?.removedAt ?? moment) > moment,
    clear: () => entries.clear(),
  };
}
