import { useAnswer } from '#/navigation/askScreen';
import type { ParamsOf } from '#/navigation/goTo';
import { CodeScannerPage } from '../../shared/CodeScannerPage';
import { TypeInstead } from '../../shared/TypeInstead';

/** Reads a lock module's code. */
export default function DsmScanScreen({ params: { hasExtra } }: { params: ParamsOf<'DsmScanScreen'> }) {
  const answer = useAnswer<'DsmScanScreen'>();
  return (
    <CodeScannerPage
      handleScanData={(code) => void (code && answer({ code }))}
      extra={hasExtra ? <TypeInstead onPress={() => void answer({})} /> : undefined}
    />
  );
}
