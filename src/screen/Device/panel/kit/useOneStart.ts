import { useOneAtATime } from '#/common/button/useOneAtATime';
import { waitFor } from '#/core/loading/waitFor';

const PATIENCE = 3000;

/**
 * Keeps a second tap from starting an appliance twice: `startOnce(() => write(...))` does nothing while an earlier start waits for the
 * appliance's answer, for three seconds at most.
 */
export function useOneStart(deviceId: string) {
  const alone = useOneAtATime();
  return (send: () => void) => alone(() => waitFor({ on: `device_report_${deviceId}`, until: () => true, send, limit: PATIENCE }));
}
