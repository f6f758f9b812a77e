import { useLoad, type LoadOptions } from '#/core/loading/useLoad';
import { cachedRoomDetail } from '#/core/request/operations/room';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { byCategory, withCategory } from '../shared/sections';
import { useListedDevices } from '../shared/useListedDevices';
import { useOpenRoom } from '../shared/useOpenRoom';

/** All that a room's page shows. Until the service answers, the last visit's response stands in, also when it fails to answer. */
export function useRoom(roomId: string) {
  const t = useText();
  const record = useOpenRoom(roomId);
  const load = async (options: LoadOptions) => ServiceApi.getRoomDetail({ roomId }, options);
  const { data, failed, reload, reloadSilently, refresh } = useLoad(load, [roomId], { shows: ['devices', 'scenes'] });
  const config = useLoad((options) => ServiceApi.getRoomConfigDTO({ roomId }, options), [roomId], { retries: true }).data;
  const detail = data ?? cachedRoomDetail(roomId);
  const devices = useListedDevices(detail?.deviceList, (device) => (device.roomId ?? roomId) === roomId, reloadSilently, failed);
  const { shown, hidden } = byCategory(devices, detail?.sortCategoryIds);

  return {
    name: record?.name ?? config?.roomName,
    // The stored record follows changes.
    background: record ?? config,
    canEdit: !!config?.canEdit,
    detail,
    failed,
    reload,
    refresh,
    shown: shown.map((section) => withCategory(section, t)),
    hidden: hidden.map((section) => withCategory(section, t)),
  };
}
