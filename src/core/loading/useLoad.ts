import { use, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import type { Topics } from '#/service/row';
import { getHomeId, getToken } from '../account/session';
import { addListener } from '../events/bus';
import { outdatingEvents } from '../events/changes';
import type { BusEventKey } from '../events/events';
import { isPutOff, isStale, type Reply } from '../request/client';
import { createRetry } from './createRetry';
import { ScreenHome, useScreenHome } from './screenHome';

/** The plain values that a request depends on. */
export type Query = readonly unknown[];

/**
 * A key that identifies a query. In a tab it names the home, too, so that a switch of the home clears the data. Any other screen belongs to
 * one home. A link may open it before that home is known, and what the user has entered by then must stay.
 */
export function useQueryKey(query: Query) {
  const home = useScreenHome();
  return JSON.stringify([use(ScreenHome) === undefined ? home : '', query]);
}

export function useOnEvents(keys: readonly BusEventKey[], callback: () => void) {
  const joined = keys.join('\n');
  const onEvent = useEffectEvent(callback);
  useEffect(() => {
    const listeners = joined ? joined.split('\n').map((key) => addListener(key as BusEventKey, () => onEvent())) : [];
    return () => listeners.forEach(({ remove }) => remove());
  }, [joined]);
}

/** The user may get a new token while a screen is loading, such as with a new password. The answer is then stale, but the screen stays. */
export const retryAfterTokenChange = async <T>(home: string, load: () => Promise<T>) =>
  load().catch((reason: unknown) => (isStale(reason) && getToken() && home === getHomeId() ? load() : Promise.reject(reason)));

type Outcome<T> = { key: string; home: string; round: number; data?: T; failed: boolean };

export type Following = { shows?: Topics };

export type UseLoadOptions = Following & {
  /**
   * For a part of a screen that has no place for a retry, such as a row that needs a right: a failed request is retried until it succeeds.
   * Pass `options` on to it, so that only the first failure shows a toast.
   */
  retries?: true;
  /**
   * For a form that keeps in its own state what the user enters. Once it is open, no change leads to a reload, which could fail and close
   * it.
   */
  once?: true;
};

/**
 * Pass them on to the request. `silent` when nobody waits for the answer, so that its failure is no news, and `fresh` when it is about
 * to be saved back.
 */
export type LoadOptions = { silent: boolean; fresh?: true };

/**
 * Loads something for a screen: `useLoad((options) => ServiceApi.getRoomDetail({ roomId }, options), [roomId], { shows: 'rooms' })`.
 * A new query or home clears `data`. A reload keeps `data` until the response arrives, and also when it fails.
 * It reloads whenever something that it `shows` has changed, also while another screen covers it, so that it is up to date on return.
 * It also does so after a change of the language or of the user's rights. What the service then refuses is no longer shown.
 * Data that is out of date because a reload got no answer is silently asked for again, ever less often, until the service answers.
 */
export function useLoad<T>(
  load: (options: LoadOptions) => Promise<T>,
  query: Query = [],
  { shows = [], retries, once }: UseLoadOptions = {},
) {
  const key = useQueryKey(query);
  const home = useScreenHome();
  const [{ round, silent }, setRound] = useState({ round: 0, silent: false });
  const [outcome, setOutcome] = useState<Outcome<T>>();
  const current = outcome?.key === key ? outcome : undefined;
  const loading = current?.round !== round || current.home !== home;

  const request = useEffectEvent(async () => load({ silent: silent || !getHomeId() }));
  const requestAgain = (silent: boolean) => setRound((last) => ({ round: last.round + 1, silent }));
  /** Something has changed since `data` was asked for, or may have. */
  const isOld = useRef(false);
  const renew = () => {
    isOld.current = true;
    requestAgain(true);
  };
  const reload = ({ silent = false }: { silent?: boolean } = {}) => requestAgain(silent);

  /** Something changed while a request was under way. Its answer may be older, so one more is asked for, however many changes there were. */
  const outdated = useRef(false);
  /** Not `loading`, which stays true until the answer is rendered: a change in between would be missed. */
  const isRequesting = useRef(false);
  const follow = () => {
    if (once && current?.data !== undefined) return;
    if (isRequesting.current) isOld.current = outdated.current = true;
    else renew();
  };
  useOnEvents([...outdatingEvents(shows), 'language_changed'], follow);
  /** The data may be wrong or forbidden by now, so a failed reload clears it. */
  const isDoubtful = useRef(false);
  useOnEvents(['rights_changed'], () => {
    isDoubtful.current = true;
    follow();
  });

  // A layout effect sends the request before the screen is drawn. On a slow phone, drawing takes as long as the answer.
  useLayoutEffect(() => {
    let wanted = true;
    outdated.current = false;
    isRequesting.current = true;
    const settle = (next: (last?: Outcome<T>) => Outcome<T>, isAnswered = true) => {
      if (!wanted) return;
      isRequesting.current = false;
      if (outdated.current) return requestAgain(true);
      if (isAnswered) isOld.current = false;
      setOutcome(next);
      isDoubtful.current = false;
    };
    retryAfterTokenChange(home, () => request()).then(
      (data) => settle(() => ({ key, home, round, data, failed: false })),
      (reason: unknown) => {
        if (isStale(reason)) return;
        const keeps = !isDoubtful.current;
        const isAnswered = !isPutOff(Object(reason) as Reply);
        settle((last) => ({ key, home, round, data: keeps && last?.key === key ? last.data : undefined, failed: true }), isAnswered);
      },
    );
    return () => void (wanted = false);
  }, [key, home, round]);

  const [again] = useState(createRetry);
  const repeat = useEffectEvent(() => requestAgain(true));
  useEffect(() => {
    if (!current?.failed) again.reset();
    // Without data there is a message with a retry.
    else if (!loading && (retries || (isOld.current && current.data !== undefined))) again.schedule(repeat);
    return again.cancel;
  }, [current, loading, retries, again]);

  const [waiting] = useState<(() => void)[]>([]);
  useEffect(() => {
    if (!loading) for (const done of waiting.splice(0)) done();
  }, [loading, outcome, waiting]);
  // A closed screen gets no answer, and a loading overlay may be waiting for it.
  const isClosed = useRef(false);
  useEffect(() => {
    isClosed.current = false;
    return () => {
      isClosed.current = true;
      for (const done of waiting.splice(0)) done();
    };
  }, [waiting]);

  return {
    data: current?.data,
    loading,
    /** Stays true during a silent reload, so that the message doesn't flicker. */
    failed: !!current?.failed && (!loading || silent),
    reload,
    /** For a reload that the user hasn't asked for: it shows no failure. */
    reloadSilently: renew,
    /** The same for data that may be wrong, such as a lock's state after a lost answer: if the reload fails, `data` is cleared. */
    reloadOrClear: () => {
      isDoubtful.current = true;
      renew();
    },
    /** Reloads, and resolves when that has succeeded or failed, or when the screen has closed, be it before. */
    refresh: () =>
      new Promise<void>((done) => {
        if (isClosed.current) return done();
        waiting.push(done);
        reload();
      }),
    /** Changes the loaded data, for example after an edit. Does nothing before the first load. */
    update: (change: (data: T) => T) =>
      setOutcome((last) => (last?.key === key && last.data !== undefined ? { ...last, data: change(last.data) } : last)),
  };
}
