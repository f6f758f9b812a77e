import { useEffect, useRef } from 'react';
import { useDevice } from '#/core/home/useDevice';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useOnReturn } from '#/navigation/useOnReturn';

/** A device's record, and its configuration, which follows the record. */
export function useDeviceSettingState(deviceId: string) {
  const record = useDevice(deviceId);
  const config = useLoad((options) => ServiceApi.getDeviceConfig({ deviceId }, options), [deviceId], {
    shows: ['devices', 'favourites', 'settings', 'rooms'],
  });
  const { reload } = config;
  useOnReturn(config.reloadSilently);

  // Opened by a link or in the second window, the cache may lack the device.
  const detail = useLoad(async () => record.uuid ?? ServiceApi.getDeviceDetail({ deviceId }, { silent: true, loading: false }), [deviceId]);

  // A change on another phone arrives as a new record. A device that is gone has no configuration to ask for.
  const { uuid, name, roomId, hideStatus, forbidStatStatus, forbidVoice, categoryId, appDeviceTypeId } = record;
  const shared = uuid && JSON.stringify([name, roomId, hideStatus, forbidStatStatus, forbidVoice, categoryId, appDeviceTypeId]);
  const seen = useRef(shared);
  useEffect(() => {
    if (shared && seen.current && shared !== seen.current) reload();
    seen.current = shared;
  }, [shared, reload]);

  return { device: { ...record, uuid: deviceId }, isKnown: uuid !== undefined, config, detail };
}
