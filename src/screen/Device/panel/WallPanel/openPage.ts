import { goTo, push } from '#/navigation/goTo';
import type { DeviceRecord } from '#/service/records';

const paramsOf = ({ uuid, name, pageType, online }: DeviceRecord) => ({ deviceId: uuid, title: name, pageType, online });

/** From a device's page, on top of which the other one has to come. */
export const pushPage = (device: DeviceRecord) => push('DeviceDetail', paramsOf(device));

export const openPage = (device: DeviceRecord) => goTo('DeviceDetail', paramsOf(device));
