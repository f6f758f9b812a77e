import { useOneAtATime } from '#/common/button/useOneAtATime';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import type { CarState } from '#/service/tesla';
import { usePageDevice } from '../../page/context';

/** What both tabs of a vehicle's page get. */
export type CarProps = {
  uuid: string;
  state: CarState;
  /** Sends a command. The state takes the change once the vehicle has obeyed. */
  command: (send: () => Promise<unknown>, change?: Partial<CarState>) => void;
};

/** The state of the page's vehicle, the same for the whole page. It is loaded once; our own commands keep it up to date. */
export function useCar() {
  const { uuid } = usePageDevice();
  const alone = useOneAtATime();
  const { data, update, ...load } = useLoad(() => ServiceApi.getState({ uuid }), [uuid]);
  const command: CarProps['command'] = (send, change) =>
    alone(async () => {
      // The service says itself why it refuses.
      const obeyed = await send().then(
        () => true,
        () => false,
      );
      if (obeyed) update((state) => ({ ...state, ...change }));
    });
  return { uuid, state: data, load, command };
}
