import { useChosen } from '#/core/home/useChosen';
import { useLoad } from '#/core/loading/useLoad';
import { failure, isAccepted } from '#/core/request/accepted';
import type { CallOptions } from '#/core/request/call';
import { ServiceApi } from '#/core/request/ServiceApi';
import { freeSlot, isFree, newTimer, readSlots } from '#/device/appliance/gasHeaterTimers';
import { textNow } from '#/locales/text';
import type { HeaterTimer } from '#/service/kavra';

type Change = Pick<HeaterTimer, 'timerNumber'> & Partial<HeaterTimer>;

const operations = { save: 1, remove: 2 };

const load = async (deviceId: string, options: CallOptions) =>
  readSlots(await ServiceApi.queryTimedConfig({ deviceId, number: 0 }, options));

const slotOf = (slots: readonly HeaterTimer[] = [], { timerNumber }: Change) => slots.find((slot) => slot.timerNumber === timerNumber);

/** All slots of a gas heater's timer. */
export function useHeaterTimers(deviceId: string) {
  const source = useLoad((options) => load(deviceId, options), [deviceId], { shows: 'timers' });
  const { chosen, choose } = useChosen<HeaterTimer>(`heater_${deviceId}`, { data: source.data, reload: source.reloadQuietly });

  /** The timer as the heater takes it: whole. Another phone may have changed it meanwhile, or have filled the slot that was free. */
  async function whole(change: Change) {
    const slots = await load(deviceId, { fresh: true });
    const [opened = newTimer(change.timerNumber), newest = opened] = [slotOf(source.data, change), slotOf(slots, change)];
    if (!isFree(opened) || isFree(newest)) return { ...newest, ...change };
    const timerNumber = freeSlot(slots);
    if (timerNumber === undefined) throw failure(textNow('max_timers_limit'));
    return { ...newTimer(timerNumber), ...change, timerNumber };
  }

  return {
    ...source,
    data: source.data?.map((slot) => chosen[slot.timerNumber] ?? slot),
    /** Resolves to whether the heater's maker has accepted it. */
    change: (does: keyof typeof operations, change: Change) => {
      const send = async () =>
        ServiceApi.setTimedConfig({ deviceId, operation: operations[does], config: does === 'save' ? await whole(change) : change });
      const accepted = isAccepted(send());
      const empty = newTimer(change.timerNumber);
      const next = does === 'save' ? { ...(slotOf(source.data, change) ?? empty), ...change } : { ...empty, enable: false };
      void choose(String(change.timerNumber), next, accepted);
      return accepted;
    },
  };
}
