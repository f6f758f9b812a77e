import { useRef } from 'react';
import { useText } from '#/locales/text';
import { callBack } from '#/navigation/callBack';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { CodeScannerPage } from '../shared/CodeScannerPage';

const SHORTEST_SERIAL = 14;

/** Reads a gateway's serial number for its opener. */
export default function ScanCodeScreen({ params: { onScan } }: { params: ParamsOf<'ScanCodeScreen'> }) {
  const t = useText();
  const leave = useLeave();
  const hasAccepted = useRef(false);

  function accept(code: string) {
    if (hasAccepted.current || code.length < SHORTEST_SERIAL) return;
    hasAccepted.current = true;
    callBack(onScan, code);
    leave();
  }

  return <CodeScannerPage handleScanData={accept} hint={t('scan_place_qr_code')} album={false} />;
}
