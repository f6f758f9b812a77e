import { useNavigation } from '@react-navigation/native';
import { askText } from '#/common/ask/askText';
import { alertCameraRefused, PermissionAudio, PermissionCamera } from '#/common/ask/permission';
import { Button } from '#/common/button/Button';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { nameOfSerial } from '#/core/bluetooth/names';
import { textNow } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { useLook } from '#/theme/theme';
import type { ScanEntry } from '../../shared/scanList';
import { confirmAdd, joinableName, sayNotFound } from '../pairingCode';
import { askAssignment } from './DeviceRoomSelectDialog';
import { askNetwork, loadNetworks } from './NetworkPanel';
import { askAndReset } from './resetFlow';

/** The ways of adding devices. All end in the choice of a network and a room, and then on the pairing screen. */
export function useAddDevices() {
  const navigation = useNavigation();
  const { size } = useLook();
  const alone = useOneAtATime();

  const add = (deviceSelectList: readonly ScanEntry[]) =>
    alone(async () => {
      const networks = await loadNetworks();
      const netId = networks && navigation.isFocused() ? await askNetwork(networks) : undefined;
      const room = netId === undefined ? undefined : await askAssignment();
      if (room) goTo('AddWirelessDeviceScreen', { deviceSelectList, netId, structId: room.structId || undefined });
    });

  const addOne = (name: string) => add([{ name }]);

  async function resetAndAdd(name: string) {
    const newName = await askAndReset(name);
    if (newName) addOne(newName);
  }

  async function scanCode() {
    const hasCamera = await PermissionCamera(alertCameraRefused);
    await PermissionAudio();
    if (hasCamera) goTo('ScanBLEDeviceScreen', { openScanModal: () => void typeCode(), getScanDevice: addOne });
  }

  async function typeCode() {
    const scanInstead = (cancel: () => void) => (
      <Button
        small
        kind="quiet"
        label={textNow('scan')}
        style={{ marginBottom: size(40), borderRadius: size(40) }}
        onPress={() => {
          cancel();
          void scanCode();
        }}
      />
    );
    const code = (await askText({ title: textNow('配网码'), required: true, customComponent: scanInstead }))?.trim();
    if (!code) return;
    const name = await joinableName(code).catch(() => undefined);
    if (!navigation.isFocused()) return;
    if (!name) await sayNotFound();
    else if (await confirmAdd('find_device_name', name)) addOne(nameOfSerial(code));
  }

  return { add, addOne, resetAndAdd, scanCode };
}
