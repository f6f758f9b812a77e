import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { readSlots } from '#/device/appliance/gasHeaterTimers';
import { useOnReturn } from '#/navigation/useOnReturn';

/** All slots of a gas heater's timer. They are loaded each time the page is on top. */
export function useHeaterTimers(deviceId: string) {
  const source = useLoad(async () => readSlots(await ServiceApi.queryTimedConfig({ deviceId, number: 0 })), [deviceId]);
  useOnReturn(source.reload);
  return source;
}
