type Versions<T> = {
  /** What the form was opened with. */
  opened: T;
  /** What the user has made of it. */
  edited: T;
  /** Loaded right before saving. */
  newest: T;
};

type Fields = Record<string, unknown>;

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);
const isFields = (value: unknown): value is Fields => typeof value === 'object' && value !== null && !Array.isArray(value);

/** Undefined for what is no list. One that is missing is empty. */
function asList(value: unknown): readonly unknown[] | undefined {
  if (value == null) return [];
  return Array.isArray(value) ? value : undefined;
}

/** The key of a row: the first of `keys` that it has. A row that is a plain value, such as an id, is its own key. */
function keyOf(row: unknown, keys: readonly string[]) {
  const key = isFields(row) ? keys.map((name) => row[name]).find((value) => value !== undefined && value !== '') : row;
  return typeof key === 'string' || typeof key === 'number' ? String(key) : undefined;
}

function byKey(rows: readonly unknown[] | undefined, keys: readonly string[]) {
  const map = new Map(rows?.map((row) => [keyOf(row, keys), row]));
  return rows?.length === map.size && !map.has(undefined) ? map : undefined;
}

/**
 * For what the service only takes whole: gives the newest version with the user's changes alone, so that a save undoes nothing that
 * another phone has changed since the form was opened. Where both changed the same value, the user's wins.
 * The rows of a list are told apart by the first of `keys` that they have.
 */
export function rebase<T>({ opened, edited, newest }: Versions<T>, keys: readonly string[] = ['uuid']): T {
  if (isSame(opened, edited)) return newest;
  if (isSame(opened, newest)) return edited;

  const lists = [opened, edited, newest].map((value) => byKey(asList(value), keys));
  const [before, after, now] = lists;
  if (before && after && now) {
    const wasRemoved = (key?: string) => before.has(key) && !after.has(key);
    const isChanged = (key?: string) => !isSame(before.get(key), after.get(key));
    const merged = [...now].flatMap(([key, row]) =>
      wasRemoved(key) ? [] : [after.has(key) ? rebase({ opened: before.get(key), edited: after.get(key), newest: row }, keys) : row],
    );
    const added = [...after].flatMap(([key, row]) => (now.has(key) || !isChanged(key) ? [] : [row]));
    return [...merged, ...added] as T;
  }

  if (isFields(edited) && isFields(newest)) {
    const start: Fields = isFields(opened) ? opened : {};
    const names = Object.keys({ ...newest, ...edited });
    const merge = (name: string) => rebase({ opened: start[name], edited: edited[name], newest: newest[name] }, keys);
    return Object.fromEntries(names.map((name) => [name, merge(name)])) as T;
  }
  return edited;
}
