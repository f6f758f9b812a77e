import { useState } from 'react';
import { contentOf } from '../format/content';
import { rebase } from '../format/rebase';
import { useLoad, useQueryKey, type UseLoadOptions, type LoadOptions, type Query } from './useLoad';

/** `keys` tell the rows of its lists apart: see `rebase`. */
type Options = UseLoadOptions & { keys?: readonly string[] };

/**
 * `useLoad` for a record that the user edits and that the service takes only whole. `form` is the record with the user's changes.
 * Send what `newest` gives: those changes on top of what the service has by then, so that a save undoes nothing of another phone.
 */
export function useForm<T>(load: (options: LoadOptions) => Promise<T>, query: Query = [], { keys, ...loading }: Options = {}) {
  const key = useQueryKey(query);
  const source = useLoad(load, query, loading);
  const { data } = source;
  const [edit, setEdit] = useState<{ key: string; opened: T; edited: T }>();
  const withEdit = (record: T, last = edit) => (last?.key === key ? rebase({ ...last, newest: record }, keys) : record);
  return {
    ...source,
    form: data === undefined ? undefined : withEdit(data),
    /** Whether the user has changed something that isn't saved. */
    isEdited: () => edit?.key === key && contentOf(edit.opened) !== contentOf(edit.edited),
    /** Does nothing before the first load. */
    change: (next: (form: T) => T) =>
      setEdit((last) => (data === undefined ? last : { key, opened: data, edited: next(withEdit(data, last)) })),
    newest: async () => withEdit(await load({ silent: false, fresh: true })),
  };
}
