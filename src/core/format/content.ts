/**
 * What a record says, to tell whether a form was really edited: a field that holds an empty text says as much as one that is missing.
 * `ignored` is a field that only the screen needs.
 */
export const contentOf = (record: unknown, ignored?: string) =>
  JSON.stringify(record, (field, value: unknown) => (field === ignored || value === '' ? undefined : value));
