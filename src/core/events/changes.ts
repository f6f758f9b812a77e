import type { Topics } from '#/service/row';
import { addListener, emitMsg } from './bus';

export const changeEvents = (topics: Topics) => [topics].flat().map((topic) => `${topic}_changed` as const);

/** The events after which what shows these topics may be out of date. */
export const outdatingEvents = (shows: Topics) => {
  const events = changeEvents(shows);
  return events.length > 0 ? [...events, 'pushes_missed' as const] : [];
};

/** Reloads whatever shows these topics. A row's `changes` does so by itself: call this for what changes without the cloud service. */
export const invalidate = (topics: Topics) => changeEvents(topics).forEach((key) => emitMsg(key));

/** Runs `work` when one of these topics has changed. Changes during a run lead to one more, however many there are. `work` must not reject. */
export function onChange(topics: Topics, work: () => Promise<unknown>) {
  let state: 'idle' | 'running' | 'outdated' = 'idle';
  async function run() {
    if (state !== 'idle') {
      state = 'outdated';
      return;
    }
    state = 'running';
    await work();
    const isOutdated = state === ('outdated' as typeof state);
    state = 'idle';
    if (isOutdated) await run();
  }
  const listeners = changeEvents(topics).map((key) => addListener(key, () => void run()));
  return () => listeners.forEach(({ remove }) => remove());
}
