import { useEffect, useEffectEvent, useRef } from 'react';
import { useLoad, type Query } from '#/core/loading/useLoad';
import { withLoading } from '#/core/request/call';
import { useOnReturn } from '#/navigation/useOnReturn';

type Options<T> = {
  query?: Query;
  /** False for a list that doesn't reload when its screen is on top again. */
  onReturn?: boolean;
  /** Called for each response that is shown. */
  onAnswer?: (answer: NonNullable<T>, init: boolean) => void;
};

/** Loads a cloud's list. `init` is true for `resync`, which asks the service to read the outside cloud again. */
export function useCloudList<T>(load: (init: boolean) => Promise<T>, { query, onReturn = true, onAnswer }: Options<T> = {}) {
  /** Stays set until the answer: whoever returns to the list before that overtakes the request, which then has to be made again. */
  const wantsInit = useRef(false);
  const shown = useRef<{ answer: T; init: boolean }>(undefined);
  const { data, loading, reload, refresh } = useLoad(async () => {
    const init = wantsInit.current;
    const answer = await load(init).finally(() => {
      if (init) wantsInit.current = false;
    });
    // A success without a body leaves the list as it is.
    return answer || !shown.current ? { answer, init } : shown.current;
  }, query);
  useOnReturn(() => onReturn && void withLoading(wantsInit.current, refresh));

  const answered = useEffectEvent((answer: NonNullable<T>, init: boolean) => onAnswer?.(answer, init));
  useEffect(() => {
    shown.current = data;
    if (data?.answer) answered(data.answer, data.init);
  }, [data]);

  return {
    data: data?.answer,
    isLoaded: data !== undefined,
    loading,
    reload,
    /** For a pull, and after a sign-in. */
    resync: () => {
      wantsInit.current = true;
      return refresh();
    },
  };
}

export type CloudList = Omit<ReturnType<typeof useCloudList>, 'data'>;
