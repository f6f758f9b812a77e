import { useRef } from 'react';
import type { Topics } from '#/service/row';
import { isInternetSucc, netInfo } from '../globals';
import { host } from '../host';
import { failure, isAccepted } from '../request/accepted';
import type { CallOptions } from '../request/call';
import { isStale, type Reply } from '../request/client';
import { lookAfterLoss } from '../request/lookAfterLoss';
import { useLoad } from './useLoad';

/** What the service has. `answer` is what it answers to the request that creates such a thing, for a caller that reads that. */
export type Entry = { id: string; name?: string; answer?: unknown };

/** What is sent. `name` is the text by which it is found among the entries. */
type Form = { name: string } & Readonly<Record<string, unknown>>;

/** Pass the options on to the request. A list that the phone keeps up to date will do unless it is to be `fresh`. */
export type ListEntries = (options: Pick<CallOptions, 'silent' | 'fresh'>) => Promise<readonly Entry[]>;

/** Pass the options on to the request. */
type Send = (options: Pick<CallOptions, 'ifLost' | 'done'>) => Promise<unknown>;

/** The last try, if its answer was lost: what it sent, and what there was before. */
export type Memory = { lost?: { form: Form; before: readonly Entry[] } };

const fresh = { silent: true, fresh: true } as const;

/** What there is now. Undefined for somebody who may not see the list, but may still create. */
async function look(list: ListEntries) {
  return list(fresh).catch((reason: unknown) => {
    if (isStale(reason) || reason instanceof Error) throw reason;
    // Most lists are silent about a failure, but here the user waits for an answer.
    if ((reason as Reply).fault) throw failure((reason as Reply).msg);
    return undefined;
  });
}

/** What has come since. The service stores a name without the spaces around it. */
const findNew = (entries: readonly Entry[], { form, before }: NonNullable<Memory['lost']>) =>
  entries.find(({ id, name }) => name?.trim() === form.name.trim() && !before.some((entry) => entry.id === id));

/** Like `useCreation`, for what isn't created by a component. `memory` is kept for the next try. */
export async function createOnce(memory: Memory, list: ListEntries, form: Form, send: Send, known?: readonly Entry[]) {
  async function attempt() {
    const { lost } = memory;
    const before = (lost ? undefined : known) ?? (await look(list));
    if (!before || netInfo.isConnected === false) return send({});
    const found = lost && findNew(before, lost);
    if (found) {
      if (JSON.stringify(lost.form) === JSON.stringify(form)) return send({ done: { code: '200', obj: found.answer } });
      // With other content the next tap makes one more, if that is wanted.
      lost.before = before;
      throw failure(host.text('earlier_try_worked'));
    }
    const ifLost = lookAfterLoss(async () => {
      memory.lost = { form, before };
      return findNew(await list(fresh), memory.lost);
    });
    return send({ ifLost });
  }

  const isDone = await isAccepted(attempt());
  if (isDone) memory.lost = undefined;
  return isDone;
}

/**
 * For a form that creates something: `if (await create({ name, ...form }, (options) => ServiceApi.addThing(form, options))) leave()`.
 * The service may have created it although its answer was lost. So the app then looks for something new of that name in `list`: what is
 * there counts as saved. If it can't look, it says so, and the next try looks first. Nothing that is there is ever changed or removed,
 * because it may be somebody else's.
 */
export function useCreation(changes: Topics, list: ListEntries) {
  // Without a connection the list may be an old copy, in which what was made since would look new.
  const load = async () => list({ silent: true }).then((entries) => (isInternetSucc ? entries : undefined));
  const known = useLoad(load, [], { shows: changes }).data;
  const memory = useRef<Memory>({});
  return async (form: Form, send: Send) => createOnce(memory.current, list, form, send, known);
}
