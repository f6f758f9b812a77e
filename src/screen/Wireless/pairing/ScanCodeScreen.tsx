import { useText } from '#/locales/text';
import { useAnswer } from '#/navigation/askScreen';
import { CodeScannerPage } from '../shared/CodeScannerPage';

const SHORTEST_SERIAL = 14;

/** Reads a gateway's serial number. */
export default function ScanCodeScreen() {
  const t = useText();
  const answer = useAnswer<'ScanCodeScreen'>();
  const take = (code: string) => void (code.length >= SHORTEST_SERIAL && answer(code));
  return <CodeScannerPage handleScanData={take} hint={t('scan_place_qr_code')} album={false} />;
}
