import { useBusValue } from '#/core/events/useBusValue';
import { deviceListCache } from '#/core/home/devices';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useOnReturn } from '#/navigation/useOnReturn';

/** The children of a wireless panel or knob, loaded again on each return to the screen. One that is deleted meanwhile drops out. */
export function useChildDevices(deviceId: string) {
  const children = useLoad(async () => (await ServiceApi.wirelessGetChildDevices({ deviceId })).deviceList ?? [], [deviceId]);
  useOnReturn(children.reload);
  // A text, because a bus value must not be a new object each time.
  const deleted = useBusValue(['devices_refresh'], () =>
    (children.data ?? []).flatMap(({ uuid }) => (deviceListCache.isRemoved(uuid) ? uuid : [])).join(),
  ).split(',');
  return { ...children, data: children.data?.filter(({ uuid }) => !deleted.includes(uuid)) };
}
