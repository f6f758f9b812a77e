import { useLoad } from '#/core/loading/useLoad';
import { cachedRoomDetail } from '#/core/request/operations/room';
import { ServiceApi } from '#/core/request/ServiceApi';
import { getCategoryByCid } from '#/device/categories';
import { useText } from '#/locales/text';
import { byCategory, type Section } from '../shared/sections';
import { useListedDevices } from '../shared/useListedDevices';
import { useOpenRoom } from '../shared/useOpenRoom';

/** All that a room's page shows. Until the service answers, the last visit's response stands in. */
export function useRoom(roomId: string) {
  const t = useText();
  const record = useOpenRoom(roomId);
  const { data, failed, reload, refresh } = useLoad(() => ServiceApi.getRoomDetail({ roomId }), [roomId], { on: ['room_detail_refresh'] });
  const config = useLoad(() => ServiceApi.getRoomConfigDTO({ roomId }), [roomId]).data;
  const detail = data ?? (failed ? undefined : cachedRoomDetail(roomId));
  const devices = useListedDevices(detail?.deviceList, (device) => (device.roomId ?? roomId) === roomId, reload);
  const { shown, hidden } = byCategory(devices, detail?.sortCategoryIds);

  function named(section: Section) {
    const category = getCategoryByCid(section.key);
    return { ...section, category, name: t(category?.nameKey ?? 'other') };
  }

  return {
    name: record?.name ?? config?.roomName,
    // The stored record follows changes.
    background: record ?? config,
    detail,
    failed,
    reload,
    refresh,
    shown: shown.map(named),
    hidden: hidden.map(named),
  };
}

export type RoomDeviceGroup = ReturnType<typeof useRoom>['shown'][number];
