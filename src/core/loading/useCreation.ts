import { useRef } from 'react';
import type { Topics } from '#/service/row';
import { netInfo } from '../globals';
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

/** Sends the form: as a new thing, or with an `id` over the one that an earlier try has left. Pass the options on to the request. */
type Send = (id: string, options: Pick<CallOptions, 'ifLost' | 'done'>) => Promise<unknown>;

/** For what the service can't change: it is removed, and made anew. */
type Remove = (id: string) => Promise<unknown>;

/** The forms whose answers were lost, what there was before the first of them, and the id of what was found since. */
type Lost = { forms: readonly Form[]; before: readonly Entry[]; id: string };

const isSame = (one: Form, other: Form) => JSON.stringify(one) === JSON.stringify(other);

/** The service stores a name without the spaces around it. */
const isNamed = ({ name }: Form, entry: Entry) => name.trim() === entry.name?.trim();

/** Most lists are silent about a failure, but here the user waits for an answer. */
const told = async <T>(request: Promise<T>) =>
  request.catch((reason: unknown) => {
    throw isStale(reason) || reason instanceof Error ? reason : failure((reason as Reply).msg);
  });

/** What has become of earlier tries. */
export type Memory = { lost?: Lost };

/** Like `useCreation`, for what isn't created by a component. `memory` is kept for the next try. */
export async function createOnce(
  memory: Memory,
  list: ListEntries,
  form: Form,
  send: Send,
  { known, remove }: { known?: readonly Entry[]; remove?: Remove } = {},
) {
  async function find({ before, forms }: Lost) {
    const fresh = (await list({ silent: true, fresh: true })).filter(({ id }) => !before.some((entry) => entry.id === id));
    return fresh.find((entry) => forms.some((lost) => isNamed(lost, entry)));
  }

  async function attempt() {
    const earlier = memory.lost;
    const found = earlier && !earlier.id ? await told(find(earlier)) : undefined;
    if (earlier && found) {
      const isAsSent = earlier.forms.every((lost) => !isNamed(lost, found) || isSame(lost, form));
      if (isAsSent) return send('', { done: { code: '200', obj: found.answer } });
      if (!remove) earlier.id = found.id;
      else {
        // The user is told why it can't be removed.
        if (!(await isAccepted(remove(found.id)))) return Promise.reject(found);
        Object.assign(earlier, { forms: [], before: [...earlier.before, found] });
      }
    }
    if (earlier?.id) return send(earlier.id, {});

    // Whoever is refused the list may still be allowed to create.
    const orNothing = (reason: Reply) => (reason.fault ? Promise.reject(reason) : undefined);
    const before = earlier?.before ?? known ?? (await told(list({ silent: true, fresh: true }).catch(orNothing)));
    if (!before || netInfo.isConnected === false) return send('', {});
    const look = lookAfterLoss(async () => {
      memory.lost = { forms: [...(earlier?.forms ?? []), form], before, id: '' };
      return find(memory.lost);
    });
    return send('', { ifLost: look });
  }

  const isDone = await isAccepted(attempt());
  if (isDone) memory.lost = undefined;
  return isDone;
}

/**
 * For a form that creates something: `if (await create({ name, ...form }, (id, options) => ServiceApi.addThing({ ...form, id }, options))) leave()`.
 * The service may have created it although its answer was lost. So the app then looks for it in `list`: what is there counts as saved.
 * If it can't look, it says so, and the next try looks first. What it finds then is changed, and not created once more; with `remove` it
 * is replaced.
 */
export function useCreation(changes: Topics, list: ListEntries, remove?: Remove) {
  const known = useLoad(async () => list({ silent: true }), [], { shows: changes }).data;
  const memory = useRef<Memory>({});
  return async (form: Form, send: Send) => createOnce(memory.current, list, form, send, { known, remove });
}
