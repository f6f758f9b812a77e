import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { Text } from 'react-native';
import { Press } from '#/common/button/Press';
import { nameOfSerial } from '#/core/bluetooth/names';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { makeStyles } from '#/theme/theme';
import { CodeScannerPage } from '../shared/CodeScannerPage';
import { colors } from '../shared/colors';
import { confirmAdd, joinableName, sayNotFound } from './pairingCode';

/** Reads the pairing code on a device, and hands the device to the discovery screen. */
export default function ScanBLEDeviceScreen({ params: { openScanModal, getScanDevice } }: { params: ParamsOf<'ScanBLEDeviceScreen'> }) {
  const styles = useStyles();
  const t = useText();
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
      if (typeof getScanDevice === 'function') getScanDevice(nameOfSerial(code));
    }
  }

  function typeInstead() {
    leave();
    if (typeof openScanModal === 'function') openScanModal();
  }

  const manual = (
    <Press style={styles.manual} onPress={typeInstead}>
      <Text style={styles.label}>{t('combined_manual_add')}</Text>
    </Press>
  );
  return <CodeScannerPage handleScanData={(code) => void lookUp(code)} extra={manual} />;
}

const useStyles = makeStyles(colors, (theme, size) => ({
  manual: {
    minWidth: size(280),
    minHeight: size(80),
    marginTop: size(40),
    paddingHorizontal: size(30),
    justifyContent: 'center',
    borderRadius: size(24),
    backgroundColor: theme.scannerButton,
  },
  label: { textAlign: 'center', fontSize: size(30), fontWeight: '500', color: theme.scannerButtonLabel },
}));
