import { useRef } from 'react';
import { callBack } from '#/navigation/callBack';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { CodeScannerPage } from '../../shared/CodeScannerPage';
import { TypeInstead } from '../../shared/TypeInstead';

/** Reads a lock module's code for its opener. */
export default function DsmScanScreen({ params }: { params: ParamsOf<'DsmScanScreen'> }) {
  const { getScanDevice, openScanModal, hasExtra } = params;
  const leave = useLeave();
  const hasRead = useRef(false);

  function hand(code: string) {
    if (hasRead.current || !code) return;
    hasRead.current = true;
    leave();
    callBack(getScanDevice, code);
  }

  function typeInstead() {
    leave();
    callBack(openScanModal);
  }

  return <CodeScannerPage handleScanData={hand} extra={hasExtra ? <TypeInstead onPress={typeInstead} /> : undefined} />;
}
