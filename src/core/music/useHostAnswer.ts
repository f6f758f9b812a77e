import { useEffect, useState } from 'react';
import type { Topics } from '#/service/row';
import type { Page, PageOptions } from '../loading/pager';
import type { Query } from '../loading/useLoad';
import { usePages } from '../loading/usePages';
import { requestHost, HOST_TIMEOUT, readHost, type HostRequestOptions } from './hostRequests';

/** Gives the `signal` for a request to a host. It aborts when the next request takes the same slot, and when the screen closes. */
export function useSlots() {
  const [slots] = useState(() => new Map<string, AbortController>());
  useEffect(() => () => slots.forEach((slot) => slot.abort()), [slots]);
  return (name = '') => {
    slots.get(name)?.abort();
    const slot = new AbortController();
    slots.set(name, slot);
    return slot.signal;
  };
}

export type ReadHost = (request: object) => Promise<string>;

type Options = PageOptions &
  Pick<HostRequestOptions, 'announce' | 'old' | 'silent' | 'strict'> & {
    shows?: Topics;
    /** Never from the offline copy, as for a list that is changed and sent back. */
    fresh?: boolean;
  };

/**
 * `usePages` for a host's list. After the time limit the page counts as failed, but a late answer is still shown.
 * With `strict`, a list whose host reports an error stays as it was and offers a retry. Otherwise that counts as an empty list.
 */
export function useHostPages<T>(
  deviceId: string,
  load: (read: ReadHost, page: number) => Promise<Page<T>>,
  query: Query = [],
  { fresh, strict, announce, old, silent, ...options }: Options = {},
) {
  const signalFor = useSlots();
  const how = { announce, old, strict, timeout: 'none' } as const;
  const readFor =
    (isUnasked: boolean): ReadHost =>
    (request) =>
      (fresh ? requestHost : readHost)(deviceId, request, { ...how, silent: silent || isUnasked, signal: signalFor() });
  return usePages((page, unasked) => load(readFor(unasked.silent), page), [deviceId, ...query], { timeout: HOST_TIMEOUT, ...options });
}

/** A request with one answer, how to read that, and what it shows. */
export type HostQuery<T> = { request: object; parse: (content: string) => T } & Pick<
  Options,
  'shows' | 'fresh' | 'strict' | 'announce' | 'old' | 'silent'
>;

/** Nothing is asked or shown while `enabled` is false, as for the lists of an account that is not signed in. */
export function useHostAnswer<T>(deviceId: string, { request, parse, ...options }: HostQuery<T>, enabled = true) {
  const load = async (read: ReadHost) => ({ items: enabled ? [parse(await read(request))] : [], more: false });
  const { items, loading, failed, reload } = useHostPages(deviceId, load, [request, enabled], options);
  return { data: items.at(0), loading, failed, reload };
}
