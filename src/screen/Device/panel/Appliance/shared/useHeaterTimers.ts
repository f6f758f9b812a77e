import { useRef } from 'react';
import { useOptimisticSettings } from '#/core/home/useOptimisticSettings';
import { useLoad } from '#/core/loading/useLoad';
import { failure, isAccepted } from '#/core/request/accepted';
import type { CallOptions } from '#/core/request/call';
import { findOutcome } from '#/core/request/findOutcome';
import { ServiceApi } from '#/core/request/ServiceApi';
import { freeSlot, isFree, isSameTimer, MAX_TIMERS, newTimer, readSlots } from '#/device/appliance/gasHeaterTimers';
import { textNow } from '#/locales/text';
import type { HeaterTimer } from '#/service/kavra';

export type TimerChange = Pick<HeaterTimer, 'timerNumber'> & Partial<HeaterTimer>;

const operations = { save: 1, remove: 2 };

const load = async (deviceId: string, options: CallOptions) =>
  readSlots(await ServiceApi.queryTimedConfig({ deviceId, number: 0 }, options));

const slotOf = (slots: readonly HeaterTimer[] = [], { timerNumber }: TimerChange) => slots.find((slot) => slot.timerNumber === timerNumber);

/** All slots of a gas heater's timer. */
export function useHeaterTimers(deviceId: string) {
  const source = useLoad((options) => load(deviceId, options), [deviceId], { shows: 'timers' });
  const { chosen, choose } = useOptimisticSettings<HeaterTimer>(`heater_${deviceId}`, { data: source.data, reload: source.reloadSilently });

  /** What was just chosen stands in for what the maker's cloud still tells. */
  const withChosen = (slots: readonly HeaterTimer[]) => slots.map((slot) => chosen[slot.timerNumber] ?? slot);

  /** Each form in which an editor has sent its new timer. The answers may have been lost, and one of them be stored. */
  const sent = useRef<HeaterTimer[]>([]);

  /** The timer as the heater takes it: whole. Another phone may have changed it meanwhile, or have filled the slot that was free. */
  async function whole(change: TimerChange, opened?: HeaterTimer) {
    const slots = withChosen(await load(deviceId, { fresh: true }));
    const sentBefore = sent.current.find((timer) => isSameTimer(slotOf(slots, timer), timer));
    if (sentBefore) return { ...sentBefore, ...change, timerNumber: sentBefore.timerNumber };
    const newest = slotOf(slots, change) ?? newTimer(change.timerNumber);
    if (isFree(newest)) return { ...newest, ...opened, ...change };
    if (!opened || !isFree(opened)) return { ...newest, ...change };
    const timerNumber = freeSlot(slots);
    if (timerNumber === undefined) throw failure(textNow('max_timers_limit', { count: MAX_TIMERS }));
    return { ...opened, ...change, timerNumber };
  }

  return {
    ...source,
    data: source.data && withChosen(source.data),
    /**
     * Resolves to whether the heater's maker has accepted it. An editor passes the timer that it `opened`, so that a new one, or one
     * that another phone has deleted since, is saved with all its fields.
     */
    change: (does: keyof typeof operations, change: TimerChange, opened?: HeaterTimer) => {
      const show = (timer: HeaterTimer) => void choose(String(timer.timerNumber), timer, accepted);
      async function save() {
        const config = await whole(change, opened);
        // It may hold what another phone has changed, too.
        show(config);
        if (opened && isFree(opened)) sent.current.push(config);
        const ifLost = findOutcome(async () => {
          const stored = slotOf(await load(deviceId, { fresh: true, silent: true }), config);
          return isSameTimer(stored, config) ? {} : undefined;
        });
        return ServiceApi.setTimedConfig({ deviceId, operation: operations.save, config }, { ifLost });
      }
      const empty = newTimer(change.timerNumber);
      const accepted = isAccepted(
        does === 'save' ? save() : ServiceApi.setTimedConfig({ deviceId, operation: operations.remove, config: change }),
      );
      if (does === 'remove') show({ ...empty, enable: false });
      else if (!opened) show({ ...(slotOf(source.data, change) ?? empty), ...change });
      return accepted;
    },
  };
}
