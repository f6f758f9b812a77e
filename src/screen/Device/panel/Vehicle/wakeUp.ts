import { pollUntil } from '#/core/loading/pollUntil';
import { ServiceApi } from '#/core/request/ServiceApi';

const RETRY_MS = 5000;

/**
 * Resolves to true once the vehicle is awake; `onAsleep` tells that this will take a while. The service says itself why it refuses.
 */
export async function wakeUp(uuid: string, signal: AbortSignal, onAsleep?: () => void) {
  const ask = () => ServiceApi.wakeUp({ uuid });
  try {
    if (await ask()) return true;
    onAsleep?.();
    return !!(await pollUntil({ ask, every: RETRY_MS, until: (awake) => awake || undefined, signal }));
  } catch {
    return false;
  }
}
