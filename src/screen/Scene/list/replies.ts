import { toast } from '#/common/ask/toast';
import { textNow } from '#/locales/text';
import type { ReplyEnvelope } from '#/service/row';

/** The `obj` of a response that a screen can't do without. Rejects on a failure, so that `useLoad` offers a retry. */
export async function required<T>(request: Promise<ReplyEnvelope<T>>) {
  const { code, msg, obj } = await request;
  if (code !== '200' || !obj) throw new Error(msg);
  return obj;
}

/** Whether the service accepted a request. If not, the user is told why. */
export function isAccepted({ code, msg }: ReplyEnvelope) {
  if (code !== '200') toast(msg || textNow('request_wrong'), 'center');
  return code === '200';
}

/** Whether a request succeeded that shows its own failure. */
export const succeeds = (request: Promise<unknown>) =>
  request.then(
    () => true,
    () => false,
  );
