import { useOneAtATime } from '#/common/button/useOneAtATime';
import { waitFor } from '#/core/loading/waitFor';

const PATIENCE = 3000;

/**
 * `startOnce(() => write(...))`: until the appliance has answered, its key still says "Start", and a second tap would start it again.
 * If it doesn't answer, the next try is allowed after three seconds.
 */
export function useOneStart(deviceId: string) {
  const alone = useOneAtATime();
  return (send: () => void) => alone(() => waitFor({ on: `device_report_${deviceId}`, until: () => true, send, limit: PATIENCE }));
}
