import { pollUntil } from '#/core/loading/pollUntil';
import { ServiceApi } from '#/core/request/ServiceApi';

const RETRY_MS = 5000;

/**
 * Resolves to true once the vehicle is awake, and to false when the service refuses, which it tells the user itself unless it is `silent`.
 * `onAsleep` is called if the vehicle isn't awake at once.
 */
export async function wakeUp(uuid: string, signal: AbortSignal, { onAsleep, silent }: { onAsleep?: () => void; silent?: boolean } = {}) {
  const request = () => ServiceApi.wakeUp({ uuid }, { silent });
  try {
    if (await request()) return true;
    onAsleep?.();
    return !!(await pollUntil({ request, every: RETRY_MS, until: (awake) => awake || undefined, signal }));
  } catch {
    return false;
  }
}
