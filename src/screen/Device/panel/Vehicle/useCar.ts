import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { isRecent } from '#/core/format/check';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { onForeground } from '#/platform/appState';
import type { CarState } from '#/service/tesla';
import { usePageDevice } from '../../page/context';
import { wakeUp } from './wakeUp';

/** What both tabs of a vehicle's page get. */
export type CarProps = {
  uuid: string;
  state: CarState;
  /** Sends a command. The state takes the change once the vehicle has obeyed. */
  command: (send: () => Promise<unknown>, change?: Partial<CarState>) => void;
};

/** How long after its last answer the vehicle may have gone to sleep again. */
const DOZE_MS = 60_000;

/** How long a command waits for the vehicle to wake up. After that its driver has given up, and nobody may be beside it. */
const COMMAND_LIFETIME_MS = 60_000;

/** The state of the page's vehicle, the same for the whole page. Our own commands keep it up to date. */
export function useCar() {
  const { uuid } = usePageDevice();
  const oneAtATime = useOneAtATime();
  /** When it last answered. At first that is now: `Tesla` shows the page only once the vehicle is awake. */
  const awakeAt = useRef<number>(undefined);
  const mayDoze = () => Date.now() - (awakeAt.current ??= Date.now()) > DOZE_MS;
  const waking = useRef<AbortController>(undefined);
  const [asleep, setAsleep] = useState(false);
  useEffect(
    () => () => {
      waking.current?.abort();
      // A command that still waits isn't sent from a closed page.
      awakeAt.current = 0;
    },
    [],
  );

  async function wake(silent: boolean) {
    waking.current?.abort();
    const attempt = new AbortController();
    waking.current = attempt;
    const woken = await wakeUp(uuid, attempt.signal, { onAsleep: () => setAsleep(true), silent });
    if (waking.current === attempt) setAsleep(false);
    if (!woken || attempt.signal.aborted) throw new Error('The vehicle was not woken.');
  }

  const { data, update, ...load } = useLoad(
    async (options) => {
      if (mayDoze()) await wake(options.silent);
      // If it doesn't answer, it is woken before it is asked again.
      awakeAt.current = 0;
      const state = await ServiceApi.getState({ uuid }, options);
      awakeAt.current = Date.now();
      return state;
    },
    [uuid],
  );

  // While the app was in the background, somebody may have opened the vehicle, and no push tells.
  const onReturn = useEffectEvent(load.reloadOrClear);
  useEffect(() => onForeground(() => onReturn()), []);

  const command: CarProps['command'] = (send, change) =>
    oneAtATime(async () => {
      const askedAt = Date.now();
      // An answer that is still on its way would undo what the command changes.
      if (mayDoze() || load.loading) await load.refresh();
      if (mayDoze() || !isRecent(askedAt, COMMAND_LIFETIME_MS)) return;
      // The service says itself why it refuses.
      const obeyed = await send().then(
        () => true,
        () => false,
      );
      awakeAt.current = obeyed ? Date.now() : 0;
      if (obeyed) update((state) => ({ ...state, ...change }));
      // It may have obeyed, and only its answer have been lost.
      else load.reloadOrClear();
    });
  return {
    uuid,
    state: data,
    load,
    command,
    /** Given while the vehicle is being woken. */
    cancelWaking: asleep ? () => waking.current?.abort() : undefined,
  };
}
