import { useRef } from 'react';
import type { Topics } from '#/service/row';
import { tellChanged } from '../events/changes';
import { netInfo } from '../globals';
import { isAccepted } from '../request/accepted';
import type { CallOptions } from '../request/call';
import { lookAfterLoss } from '../request/lookAfterLoss';
import { useLoad } from './useLoad';

/** What the service has. `answer` is what it answers to the request that creates such a thing, for a caller that reads that. */
export type Entry = { id: string; name?: string; answer?: unknown };

/** What is sent. `name` is the text by which it is found among the entries. */
type Form = { name: string } & Readonly<Record<string, unknown>>;

/** Pass the options on to the request. A list that the phone keeps up to date will do unless it is to be `fresh`. */
export type ListEntries = (options: Pick<CallOptions, 'silent' | 'fresh'>) => Promise<readonly Entry[]>;

/** Sends the form: as a new thing, or with an `id` over the one that an earlier try has left. Pass the options on to the request. */
type Send = (id: string, options: Pick<CallOptions, 'ifLost'>) => Promise<unknown>;

/** The forms whose answers were lost, what there was before the first of them, and the id of what was found since. */
type Lost = { forms: readonly Form[]; before: readonly Entry[]; id: string };

const isSame = (one: Form, other: Form) => JSON.stringify(one) === JSON.stringify(other);

/** Like `useCreation`, for what isn't created by a component. `memory` is kept for the next try. */
export async function createOnce(
  memory: { lost?: Lost },
  changes: Topics,
  list: ListEntries,
  form: Form,
  send: Send,
  known?: readonly Entry[],
) {
  async function find({ before, forms }: Lost, silent: boolean) {
    const fresh = (await list({ silent, fresh: true })).filter(({ id }) => !before.some((entry) => entry.id === id));
    return fresh.find(({ name }) => forms.some((lost) => lost.name === name));
  }

  async function attempt() {
    const earlier = memory.lost;
    const found = earlier && !earlier.id ? await find(earlier, false) : undefined;
    if (earlier && found) {
      earlier.id = found.id;
      if (earlier.forms.every((lost) => lost.name !== found.name || isSame(lost, form))) return tellChanged(changes);
    }
    if (earlier?.id) return send(earlier.id, {});

    const before = earlier?.before ?? known ?? (await list({ fresh: true }));
    const isOffline = netInfo.isConnected === false;
    const look = lookAfterLoss(async () => {
      memory.lost = { forms: [...(earlier?.forms ?? []), form], before, id: '' };
      return find(memory.lost, true);
    });
    return send('', isOffline ? {} : { ifLost: look });
  }

  const isDone = await isAccepted(attempt());
  if (isDone) memory.lost = undefined;
  return isDone;
}

/**
 * For a form that creates something: `if (await create({ name, ...form }, (id, options) => ServiceApi.addThing({ ...form, id }, options))) leave()`.
 * The service may have created it although its answer was lost. So the app then looks for it in `list`: what is there counts as saved.
 * If it can't look, it says so, and the next try looks first. What it finds then is changed, and not created once more.
 */
export function useCreation(changes: Topics, list: ListEntries) {
  const known = useLoad(async () => list({ silent: true }), [], { shows: changes }).data;
  const memory = useRef<{ lost?: Lost }>({});
  return async (form: Form, send: Send) => createOnce(memory.current, changes, list, form, send, known);
}
