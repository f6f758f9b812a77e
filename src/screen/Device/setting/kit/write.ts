import { Loading } from '#/common/ask/Loading';
import { toast } from '#/common/ask/toast';
import { changeDeviceConfig } from '#/core/home/config';
import { applyWrites } from '#/core/home/control';
import { getDeviceCacheByDeviceId, changeRecordOnly } from '#/core/home/devices';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow } from '#/locales/text';
import type { FunKey } from '#/service/funKey';

/** The ways in which a setting reaches the home. All but the first and the last are for administrators. */
export type Road =
  /**
   * A function of the device, which confirms nothing: the row follows the value, with `sendOnly` only once the device reports it.
   * Everybody may use a device. One that changes the home for others, such as a reset, is `forAdmins`: the device refuses nobody.
   */
  | { fun: FunKey; hold: boolean; sendOnly?: true; forAdmins?: true }
  /** A property that the service stores. */
  | { property: string }
  /** A switched property that the device has to confirm, under the loading overlay for up to ten seconds. It is sent as a truth value. */
  | { config: string }
  /** Any other request that changes the home. */
  | { service: (value: string) => Promise<unknown> }
  /** A request that everybody at home may make. */
  | { everybody: (value: string) => Promise<unknown> };

export const isForAdmins = (road: Road) => ('fun' in road ? !!road.forAdmins : !('everybody' in road));

/** The property that a road writes, if any. */
export const propertyOf = (road: Road) => ('property' in road ? road.property : 'config' in road ? road.config : undefined);

/** What `useLoad` returns for the configuration that rows show. It is loaded again after each accepted write. */
export type Source = { reload: () => void; data?: unknown; loading?: boolean; failed?: boolean };

/** Loads a device's record again after a change of its configuration. */
export const reloadDevice = (deviceId: string) => isAccepted(ServiceApi.getDeviceDetail({ deviceId }, { loading: false }));

async function configure(deviceId: string, key: string, value: string) {
  const overlay = Loading.show();
  const confirmed = await changeDeviceConfig(deviceId, { [key]: value === 'true' });
  overlay.close();
  if (!confirmed) toast(textNow('DevicePropertySetting_modify_fail'));
  return confirmed;
}

/** Writes one value, and says whether the home accepted it, or for a function whether it was sent. If not, the user has been told. Without a device only a service can. */
export async function writeSetting(deviceId: string | undefined, road: Road, value: string) {
  if ('service' in road) return isAccepted(road.service(value));
  if ('everybody' in road) return isAccepted(road.everybody(value));
  if (!deviceId) return false;
  if ('fun' in road) return applyWrites(deviceId, [{ funNo: road.fun, value, hold: road.hold, sendOnly: road.sendOnly }]).sent;
  const key = 'config' in road ? road.config : road.property;
  const accepted = await ('config' in road
    ? configure(deviceId, key, value)
    : isAccepted(ServiceApi.updateDeviceProperty({ deviceId, key, val: value })));
  const device = getDeviceCacheByDeviceId(deviceId);
  if (accepted && device) changeRecordOnly(deviceId, { properties: { ...device.properties, [key]: value } });
  // If only the answer was lost, the home has the new value.
  if (!accepted) ServiceApi.getDeviceProperties({ deviceId }, { silent: true }).catch(() => {});
  return accepted;
}
