import { useChosen } from '#/core/home/useChosen';
import { useLoad } from '#/core/loading/useLoad';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { newTimer, readSlots } from '#/device/appliance/gasHeaterTimers';
import { useOnReturn } from '#/navigation/useOnReturn';
import type { HeaterTimer } from '#/service/kavra';

const operations = { save: 1, remove: 2 };

/** All slots of a gas heater's timer. They are loaded each time the page is on top. */
export function useHeaterTimers(deviceId: string) {
  const source = useLoad(async (options) => readSlots(await ServiceApi.queryTimedConfig({ deviceId, number: 0 }, options)), [deviceId]);
  useOnReturn(source.reload);
  const { chosen, choose } = useChosen<HeaterTimer>(`heater_${deviceId}`, { data: source.data, reload: source.reloadQuietly });
  return {
    ...source,
    data: source.data?.map((slot) => chosen[slot.timerNumber] ?? slot),
    /** Resolves to whether the heater's maker has accepted it. */
    change: (does: keyof typeof operations, config: HeaterTimer) => {
      const accepted = isAccepted(ServiceApi.setTimedConfig({ deviceId, operation: operations[does], config }));
      const next = does === 'save' ? config : { ...newTimer(config.timerNumber), enable: false };
      void choose(String(config.timerNumber), next, accepted);
      return accepted;
    },
  };
}
