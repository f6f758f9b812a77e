import { useRef } from 'react';
import { app } from '../app';
import { sleep } from '../format/check';
import { failure, isAccepted } from '../request/accepted';
import { withLoading, type CallOptions } from '../request/call';
import { isLost, isStale, type Reply } from '../request/client';
import { findOutcome } from '../request/findOutcome';

/**
 * Something that the service has. `name` is a function where the list lacks it and it has to be asked for. `answer` is for a caller that
 * reads what the service answers to the request that creates such a thing.
 */
export type Entry = { id: string; name?: string | (() => Promise<string | undefined>); answer?: unknown };

/** What is sent. `name` is the text by which it is found among the entries. */
type Form = { name: string } & Readonly<Record<string, unknown>>;

/** Pass the options on to the request: what the phone has stored may be old. */
export type ListEntries = (options: Pick<CallOptions, 'silent' | 'fresh'>) => Promise<readonly Entry[]>;

/** Pass the options on to the request. */
type Send = (options: Pick<CallOptions, 'ifLost' | 'done'>) => Promise<unknown>;

type Options = {
  /** False for a form that shows by itself that it is being saved. Others get the loading overlay. */
  loading?: boolean;
  /** How long the service needs until it lists something new, in ms. */
  settleMs?: number;
};

/** Requests whose answers were lost, and what there was before the last of them. */
type Lost = { forms: readonly Form[]; before: readonly Entry[] };

/** What is kept from one attempt to the next. */
export type Memory = { lost?: Lost };

const fromService = { silent: true, fresh: true } as const;

/** Undefined if the service refuses it: whoever may not see a list may still create. */
const ifVisible = async <T>(request: Promise<T>) =>
  request.catch((reason: Reply) => {
    if (isStale(reason)) throw reason;
    // These requests are silent, but here the user has to see that they failed.
    if (isLost(reason)) throw failure(reason.msg);
    return undefined;
  });

const isNamed = (name = '', form: Form) => form.name.trim() === name.trim();

/** New entries with the name of a lost request, each with those requests. The service trims names. */
async function tracesOf({ forms, before }: Lost, now: readonly Entry[]) {
  const newcomers = now.filter(({ id }) => !before.some((entry) => entry.id === id));
  const named = newcomers.map(async (entry) => {
    const name = typeof entry.name === 'function' ? await ifVisible(entry.name()) : entry.name;
    return { entry, sent: forms.filter((form) => isNamed(name, form)) };
  });
  return (await Promise.all(named)).filter(({ sent }) => sent.length > 0);
}

type Traces = Awaited<ReturnType<typeof tracesOf>>;

/** Whether exactly this form was saved. With several new entries, or after attempts with other contents, nobody can tell. */
const isSaved = (form: Form, traces: Traces) =>
  traces.length === 1 && traces[0]!.sent.every((sent) => JSON.stringify(sent) === JSON.stringify(form));

/** Like `useCreation`, for what isn't created by a component. `memory` is kept for the next try. */
export async function createOnce(
  memory: Memory,
  list: ListEntries,
  form: Form,
  send: Send,
  { loading = true, settleMs = 0 }: Options = {},
) {
  async function attempt() {
    const { lost } = memory;
    if (lost) await sleep(settleMs);
    // Loaded for each attempt: most changes are not pushed, and when answers get lost, pushes do, too.
    const before = await ifVisible(list(fromService));
    if (!before) return send({});
    const traces = lost ? await tracesOf(lost, before) : [];
    if (traces.length > 0) {
      if (isSaved(form, traces)) return send({ done: { code: '200', obj: traces[0]?.entry.answer } });
      // The next attempt creates another one. `createNamed` asks again for as long as `lost` is set.
      memory.lost = { forms: [], before };
      throw failure(app.text('earlier_try_worked'));
    }
    const look = async () => {
      // An earlier request may still be carried out.
      const tries = (memory.lost = { forms: [...(lost?.forms ?? []), form], before });
      await sleep(settleMs);
      const found = await tracesOf(tries, await list(fromService));
      if (found.length > 0 && !isSaved(form, found)) throw failure();
      return found[0]?.entry;
    };
    // The failed request has closed the overlay.
    return send({ ifLost: findOutcome(async () => withLoading(loading, look)) });
  }

  const isDone = await isAccepted(withLoading(loading, attempt));
  if (isDone) memory.lost = undefined;
  return isDone;
}

/**
 * For a form that creates something: `if (await create({ name, ...form }, (options) => ServiceApi.addThing(form, options))) leave()`.
 * The service may have created it although its answer was lost. So the app then looks for something new of that name in `list`: what is
 * there counts as saved. If it can't look, it says so, and the next try looks first. Nothing that is there is ever changed or removed,
 * because it may be somebody else's.
 */
export function useCreation(list: ListEntries, options?: Options) {
  const memory = useRef<Memory>({});
  return async (form: Form, send: Send) => createOnce(memory.current, list, form, send, options);
}
