import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { nameOfSerial } from '#/core/bluetooth/names';
import { callBack } from '#/navigation/callBack';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { CodeScannerPage } from '../shared/CodeScannerPage';
import { TypeInstead } from '../shared/TypeInstead';
import { confirmAdd, joinableName, sayNotFound } from './pairingCode';

/** Reads the pairing code on a device, and hands the device to the discovery screen. */
export default function ScanBLEDeviceScreen({ params: { openScanModal, getScanDevice } }: { params: ParamsOf<'ScanBLEDeviceScreen'> }) {
  const navigation = useNavigation();
  const leave = useLeave();
  const lastCode = useRef('');

  async function lookUp(code: string) {
    if (code === lastCode.current) return;
    lastCode.current = code;
    const found = await joinableName(code).then(
      (name) => ({ name }),
      () => undefined,
    );
    if (code !== lastCode.current || !navigation.isFocused()) return;
    if (!found?.name) {
      await sayNotFound();
      if (!found) leave();
    } else if (await confirmAdd('ble_scan_tip', found.name)) {
      leave();
      callBack(getScanDevice, nameOfSerial(code));
    }
  }

  function typeInstead() {
    leave();
    callBack(openScanModal);
  }

  return <CodeScannerPage handleScanData={(code) => void lookUp(code)} extra={<TypeInstead onPress={typeInstead} />} />;
}
