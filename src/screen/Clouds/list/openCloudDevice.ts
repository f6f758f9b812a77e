import { goTo, push } from '#/navigation/goTo';
import type { CloudDevice } from '#/service/cloud';
import { destinationOf } from './cloudDevice';

/** Opens a device's children, its page in the home, or its registration form. */
export function openCloudDevice(device: CloudDevice, urlPrefix: string, parentInnerDeviceId = '') {
  const { uuid, name } = device;
  const { to, deviceId } = destinationOf(device);
  if (to === 'children') push('ThirdCloudChildDeviceAddScreen', { urlPrefix, parentUuid: uuid, parentInnerDeviceId: deviceId });
  else if (to === 'page') goTo('DeviceDetail', { deviceId, title: name });
  else openRegistration(urlPrefix, uuid, parentInnerDeviceId);
}

export const openRegistration = (urlPrefix: string, uuid: string, parentInnerDeviceId = '') =>
  goTo('ThirdCloudDeviceSetScreen', { urlPrefix, uuid, parentInnerDeviceId });
