import { useEffect, useEffectEvent } from 'react';
import { renderNow, emitMsg } from '../events/bus';
import { useBusValue } from '../events/useBusValue';
import { useOnEvents } from '../loading/useLoad';

/** `settled`: the source has had time to take it over. */
type Choice = { value: unknown; settled?: true };
type Choices = Readonly<Record<string, Choice>>;

const NONE: Choices = Object.freeze({});
const choices = new Map<string, Choices>();

/** Devices and their makers' clouds need a few seconds until they report a change. */
const SETTLING_MS = 5000;

function change(owner: string, next: (entries: [string, Choice][]) => [string, Choice][]) {
  const before = choices.get(owner) ?? NONE;
  const entries = next(Object.entries(before));
  if (entries.length === 0) choices.delete(owner);
  else choices.set(owner, Object.fromEntries(entries));
  emitMsg(`chosen_${owner}`);
}

const settle = (owner: string, which: (choice: Choice) => boolean) =>
  change(owner, (entries) => entries.map(([name, choice]) => [name, which(choice) ? { ...choice, settled: true } : choice]));

const valuesOf = (chosen: Choices) => Object.fromEntries(Object.entries(chosen).map(([name, { value }]) => [name, value]));

/** The choices at this moment, for a request that is put together later. */
export const getOptimisticSettings = (owner: string): Readonly<Record<string, unknown>> => valuesOf(choices.get(owner) ?? NONE);

type Source = {
  data: unknown;
  /** Asks again. Nobody waits for the answer. */
  reload: () => unknown;
};

/**
 * For settings that are never pushed but only loaded from their `source`, such as a TV's speakers or what the maker's cloud stores for a
 * robot. What the user chooses is shown at once, on every screen about the same `owner`. If it could not be sent or is refused, it is taken
 * back. An accepted choice is shown for a few seconds whatever the source says; then the source is asked again, and its answer is shown.
 */
export function useOptimisticSettings<T>(owner: string, { data, reload }: Source) {
  const chosen = useBusValue([`chosen_${owner}`], () => choices.get(owner) ?? NONE);
  const isDue = Object.values(chosen).some(({ settled }) => settled);
  const reloadSource = useEffectEvent(reload);
  useEffect(() => {
    if (isDue) reloadSource();
  }, [isDue]);
  useEffect(() => {
    if (data !== undefined && choices.has(owner)) change(owner, (entries) => entries.filter(([, { settled }]) => !settled));
  }, [owner, data]);
  // The event doesn't say which control was refused, so the source is asked for all of them.
  useOnEvents(['control_refused'], () => choices.has(owner) && settle(owner, () => true));

  return {
    /** By name, what is shown in place of the source's values. */
    chosen: valuesOf(chosen) as Readonly<Record<string, T>>,
    /** `accepted` resolves to whether the choice was sent and accepted. */
    choose: async (name: string, value: T, accepted: Promise<boolean>) => {
      const choice: Choice = { value };
      change(owner, (entries) => [...entries.filter(([other]) => other !== name), [name, choice]]);
      renderNow(`chosen_${owner}`);
      if (await accepted) return void setTimeout(() => settle(owner, (each) => each === choice), SETTLING_MS);
      change(owner, (entries) => entries.filter(([, each]) => each !== choice));
      // It may have been taken, and only the answer have been lost.
      reload();
    },
  };
}
