import { useNavigation, useRoute } from '@react-navigation/native';
import { DeleteRow } from '#/common/button/DeleteRow';
import { confirm } from '#/common/overlay/confirm';
import { Loading } from '#/common/overlay/Loading';
import { adminOnly } from '#/core/home/rights';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow, useText } from '#/locales/text';
import { closeWindow } from '#/navigation/closeWindow';
import { useLeaveDevices } from '#/navigation/useLeave';
import type { DeviceConfigInfo } from '#/service/device';
import type { DeviceRecord } from '#/service/records';
import { needsReset } from './offers';

/** Asks, and then runs the requests under the loading overlay. Undefined when the user says no. */
async function deleteAfter(question: string, requests: () => Promise<unknown>) {
  if (!(await confirm({ title: textNow('hint'), content: question, danger: true }))) return undefined;
  const overlay = Loading.show();
  return isAccepted(requests()).finally(() => overlay.close());
}

async function deleteDevice(device: DeviceRecord, { uuid, sn = '' }: DeviceConfigInfo) {
  const remove = () => ServiceApi.delDeviceByHomeDeviceId({ deviceId: uuid });
  if (device.wirelessTag !== 1) return deleteAfter(`${textNow('combined_confirm_deleting_this_device')}?`, remove);

  const deleted = await deleteAfter(textNow('whether_to_delete_device'), async () => {
    if (needsReset(device)) await ServiceApi.resetDevice({ id: sn });
    await remove();
  });
  return deleted === false ? deleteAfter(textNow('whether_to_force_delete_this_device'), remove) : deleted;
}

/** After a deletion it closes the settings and whatever page of the device lies below them, or the window whose first screen they are. */
export function DeleteButton({ device, configInfo }: { device: DeviceRecord; configInfo: DeviceConfigInfo }) {
  const t = useText();
  const navigation = useNavigation();
  const { key } = useRoute();
  const leaveWithPages = useLeaveDevices([device.uuid]);

  async function press() {
    if (!(await deleteDevice(device, configInfo))) return;
    if (navigation.getState()?.routes[0]?.key === key) closeWindow('settings');
    else leaveWithPages();
  }

  return <DeleteRow label={t('delete')} onPress={adminOnly(press)} />;
}
