import { useNavigation } from '@react-navigation/native';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { nameOfSerial } from '#/core/bluetooth/names';
import { textNow } from '#/locales/text';
import { askScreen } from '#/navigation/askScreen';
import { goTo } from '#/navigation/goTo';
import { askCode, mayScan } from '../../shared/askCode';
import { checkBleAndOpen } from '../../shared/checkBleAndOpen';
import type { ScanEntry } from '../../shared/scanList';
import { confirmAdd, joinableName, sayNotFound } from '../pairingCode';
import { askAssignment } from './DeviceRoomSelectDialog';
import { askNetwork, loadNetworks } from './NetworkPanel';
import { askAndReset } from './resetFlow';

/** The ways of adding devices. All end in the choice of a network and a room, and then on the pairing screen. */
export function useAddDevices() {
  const navigation = useNavigation();
  const oneAtATime = useOneAtATime();

  const add = (deviceSelectList: readonly ScanEntry[]) =>
    oneAtATime(async () => {
      if (!(await checkBleAndOpen())) return;
      const networks = await loadNetworks();
      const netId = networks && navigation.isFocused() ? await askNetwork(networks) : undefined;
      const room = netId === undefined ? undefined : await askAssignment();
      if (room) goTo('AddWirelessDeviceScreen', { deviceSelectList, netId, structId: room.structId || undefined });
    });

  const addOne = (name: string) => add([{ name }]);

  async function resetAndAdd(name: string, kind?: string) {
    const newName = (await checkBleAndOpen()) ? await askAndReset(name, kind) : undefined;
    if (newName) addOne(newName);
  }

  async function scanCode(): Promise<void> {
    const scanned = (await mayScan()) ? await askScreen('ScanBLEDeviceScreen', {}) : undefined;
    if (scanned?.code) addOne(nameOfSerial(scanned.code));
    else if (scanned) await typeCode();
  }

  async function typeCode() {
    const code = await askCode(textNow('配网码'), scanCode);
    if (!code) return;
    const name = await joinableName(code).catch(() => undefined);
    if (!navigation.isFocused()) return;
    if (!name) await sayNotFound();
    else if (await confirmAdd('find_device_name', name)) addOne(nameOfSerial(code));
  }

  return { add, addOne, resetAndAdd, scanCode };
}
