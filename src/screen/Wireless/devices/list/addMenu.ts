import type { View } from 'react-native';
import { menu } from '#/common/overlay/menu';
import { toast } from '#/common/overlay/toast';
import { textNow, type TextKey } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import type { WirelessDevices } from '#/service/wireless';
import { checkBleAndOpen } from '../../shared/checkBleAndOpen';
import { createWirelessGroup } from './CreateWirelessGroupModal';

/** `refusal` says why it can't be taken. */
type Way = { open: () => unknown; refusal?: TextKey | false };

async function findDevices() {
  if (await checkBleAndOpen()) goTo('FindDeviceScreen');
}

/** How a home gets its first device: devices come by a gateway. */
export function firstStep({ canAddDevice, canAddHost }: WirelessDevices) {
  if (canAddDevice) return { label: textNow('添加设备'), onPress: () => void findDevices() };
  return canAddHost ? { label: textNow('添加网关'), onPress: () => goTo('AddGatewayScreen') } : undefined;
}

async function addGroup() {
  const group = await createWirelessGroup();
  if (!group) return;
  toast(textNow('add_success'), 'center');
  goTo('WirelessGroupSelectScreen', { deviceId: group.uuid, cDevId: group.cDevId });
}

/** Offers at the button what the user may add. What the home can't take is offered too, and says so when it is chosen. */
export async function offerWaysToAdd(button: View, may: WirelessDevices) {
  const way = (label: TextKey, value: Way) => ({ label: textNow(label), value });
  const chosen = await menu<Way>(
    button,
    [
      way('添加设备', { open: findDevices, refusal: !may.canAddDevice && 'add_device_not_supported' }),
      way('添加设备组', { open: addGroup, refusal: !may.canAddGroup && 'add_group_not_supported' }),
      ...(may.canAddHost ? [way('添加网关', { open: () => goTo('AddGatewayScreen') })] : []),
      ...(may.canManageNet ? [way('网络管理', { open: () => goTo('NetworkManagement') })] : []),
    ],
    async ({ refusal }) => {
      if (!refusal) return;
      toast(textNow(refusal), 'center');
      throw new Error(refusal);
    },
  );
  chosen?.open();
}
