// A pairing code is a device's serial number.
import { confirm } from '#/common/overlay/confirm';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow } from '#/locales/text';

/** The name of the device, if it may join this home. Rejects when the request fails. */
export async function joinableName(code: string) {
  const record = await ServiceApi.getSNBleInfo({ id: code });
  return record?.canAccess ? record.name : undefined;
}

export const sayNotFound = () =>
  confirm({ title: textNow('提示'), content: textNow('未找到该设备'), onlyOneButton: true, cancelText: textNow('ok') });

export const confirmAdd = (text: 'find_device_name' | 'ble_scan_tip', name: string) =>
  confirm({ title: textNow('add_device'), content: textNow(text, { context: name }), okText: textNow('add') });
