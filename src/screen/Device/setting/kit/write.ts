import { Loading } from '#/common/overlay/Loading';
import { toast } from '#/common/overlay/toast';
import { applyWrites } from '#/core/home/control';
import { changeDeviceConfig } from '#/core/home/deviceConfig';
import { getDeviceCacheByDeviceId, changeRecordOnly } from '#/core/home/devices';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow } from '#/locales/text';
import type { FunKey } from '#/service/funKey';

/** Where a setting is written. All but the first and the last are for administrators. */
export type WriteTarget =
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

export const isForAdmins = (target: WriteTarget) => ('fun' in target ? !!target.forAdmins : !('everybody' in target));

/** The property that is written, if any. */
export const propertyOf = (target: WriteTarget) =>
  'property' in target ? target.property : 'config' in target ? target.config : undefined;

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
export async function writeSetting(deviceId: string | undefined, target: WriteTarget, value: string) {
  if ('service' in target) return isAccepted(target.service(value));
  if ('everybody' in target) return isAccepted(target.everybody(value));
  if (!deviceId) return false;
  if ('fun' in target) return applyWrites(deviceId, [{ funNo: target.fun, value, hold: target.hold, sendOnly: target.sendOnly }]).sent;
  const key = 'config' in target ? target.config : target.property;
  const accepted = await ('config' in target
    ? configure(deviceId, key, value)
    : isAccepted(ServiceApi.updateDeviceProperty({ deviceId, key, val: value })));
  const device = getDeviceCacheByDeviceId(deviceId);
  if (accepted && device) changeRecordOnly(deviceId, { properties: { ...device.properties, [key]: value } });
  // If only the answer was lost, the home has the new value.
  if (!accepted) ServiceApi.getDeviceProperties({ deviceId }, { silent: true }).catch(() => {});
  return accepted;
}
