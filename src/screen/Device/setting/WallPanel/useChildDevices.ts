import { useBusValue } from '#/core/events/useBusValue';
import { deviceListCache } from '#/core/home/devices';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useOnReturn } from '#/navigation/useOnReturn';

/** The children of a wireless panel or knob, without those that have been deleted. */
export function useChildDevices(deviceId: string) {
  const children = useLoad(
    async (options) => (await ServiceApi.wirelessGetChildDevices({ deviceId }, options)).deviceList ?? [],
    [deviceId],
    { shows: ['devices', 'settings'] },
  );
  useOnReturn(children.reloadSilently);
  // A text, because a bus value must not be a new object each time.
  const deleted = useBusValue(['devices_refresh'], () =>
    (children.data ?? []).flatMap(({ uuid }) => (deviceListCache.isRemoved(uuid) ? uuid : [])).join(),
  ).split(',');
  return { ...children, data: children.data?.filter(({ uuid }) => !deleted.includes(uuid)) };
}
