import { app } from '#/core/app';
import type { TextKey } from '#/locales/text';

/** Shows a toast if a command was not sent, and resolves to whether it was. With undefined, or a refusal of the service, the user knows already. */
export async function toastFailure(command: Promise<boolean | undefined>, failed: TextKey = 'operation_failed') {
  const sent = await command.catch((reason: unknown) => (reason instanceof Error ? false : undefined));
  if (sent === false) app.toast(app.text(failed));
  return !!sent;
}

/** Shows in a toast how a change of a host's lists has ended. */
export async function toastResult(change: Promise<boolean | undefined>, done: TextKey = 'operation_success', failed?: TextKey) {
  const succeeded = await toastFailure(change, failed);
  if (succeeded) app.toast(app.text(done));
  return succeeded;
}
