import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { useAnswer } from '#/navigation/askScreen';
import { useLeave } from '#/navigation/useLeave';
import { CodeScannerPage } from '../shared/CodeScannerPage';
import { TypeInstead } from '../shared/TypeInstead';
import { confirmAdd, joinableName, sayNotFound } from './pairingCode';

/** Reads the pairing code on a device that may join the home. */
export default function ScanBLEDeviceScreen() {
  const navigation = useNavigation();
  const leave = useLeave();
  const answer = useAnswer<'ScanBLEDeviceScreen'>();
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
    } else if (await confirmAdd('ble_scan_tip', found.name)) await answer({ code });
  }

  return <CodeScannerPage handleScanData={(code) => void lookUp(code)} extra={<TypeInstead onPress={() => void answer({})} />} />;
}
