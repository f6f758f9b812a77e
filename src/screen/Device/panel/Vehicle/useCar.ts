import { useEffect, useRef, useState } from 'react';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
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

/** How long after the last command the vehicle may have gone to sleep again. */
const DOZE_MS = 60_000;

/** The state of the page's vehicle, the same for the whole page. Our own commands keep it up to date. */
export function useCar() {
  const { uuid } = usePageDevice();
  const alone = useOneAtATime();
  const { data, update, ...load } = useLoad(() => ServiceApi.getState({ uuid }), [uuid]);
  const awakeAt = useRef(0);
  const waking = useRef<AbortController>(undefined);
  const [asleep, setAsleep] = useState(false);
  useEffect(() => {
    awakeAt.current = Date.now();
    return () => waking.current?.abort();
  }, []);

  async function isAwake() {
    if (Date.now() - awakeAt.current < DOZE_MS) return true;
    const attempt = new AbortController();
    waking.current = attempt;
    let slept = false;
    const woken = await wakeUp(uuid, attempt.signal, () => setAsleep((slept = true)));
    setAsleep(false);
    // The state may have changed while it slept.
    if (woken && slept) await load.refresh();
    return woken && !attempt.signal.aborted;
  }

  const command: CarProps['command'] = (send, change) =>
    alone(async () => {
      if (!(await isAwake())) return;
      // The service says itself why it refuses.
      const obeyed = await send().then(
        () => true,
        () => false,
      );
      if (!obeyed) return;
      awakeAt.current = Date.now();
      update((state) => ({ ...state, ...change }));
    });
  return {
    uuid,
    state: data,
    load,
    command,
    /** Given while a command waits for the vehicle to wake up. */
    cancelWaking: asleep ? () => waking.current?.abort() : undefined,
  };
}
