// The writes behind the rows that all devices have. Each rejects when the service refuses, which has then shown why.
import { Loading } from '#/common/overlay/Loading';
import { toast } from '#/common/overlay/toast';
import { awaitGetCmdLog } from '#/core/home/deviceConfig';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow } from '#/locales/text';
import { reloadDevice } from './kit/write';

/** An empty id takes the device out of its room. */
export async function moveToRoom(deviceId: string, structId: string) {
  await ServiceApi.modifyDeviceStructId({ deviceId, structId });
  void reloadDevice(deviceId);
  toast(textNow('modify_success_tip'));
}

export async function changeCategory(deviceId: string, deviceCategoryId: string) {
  await ServiceApi.changeDeviceCategory({ deviceId, deviceCategoryId });
  void reloadDevice(deviceId);
}

async function isConfirmed(commandId: string) {
  const overlay = Loading.show();
  const safety = setTimeout(() => overlay.close(), 10_000);
  const confirmed = await awaitGetCmdLog(commandId, 1000, 10_000);
  clearTimeout(safety);
  overlay.close();
  return confirmed;
}

/** The record is loaded again also when the device doesn't confirm: the service may have changed it all the same. */
export async function changeType(deviceId: string, appDeviceTypeId: string) {
  const answer = await ServiceApi.changeDeviceType({ deviceId, appDeviceTypeId });
  const changed = answer?.id ? await isConfirmed(answer.id) : !!answer;
  toast(textNow(changed ? 'modify_success_tip' : 'request_error_tip'), 'center');
  void reloadDevice(deviceId);
}
