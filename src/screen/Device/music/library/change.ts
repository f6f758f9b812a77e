import { host } from '#/core/host';
import type { TextKey } from '#/locales/text';

/** Tells how a change of a host's lists has ended. The service tells its own refusals. */
export async function tellResult(change: Promise<boolean>, done: TextKey = 'operation_success', failed: TextKey = 'operation_failed') {
  const succeeded = await change.catch((reason: unknown) => (reason instanceof Error ? false : undefined));
  if (succeeded !== undefined) host.toast(host.text(succeeded ? done : failed));
  return !!succeeded;
}
