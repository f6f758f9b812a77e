import type { ReplyEnvelope } from '#/service/row';
import { showFailure } from './client';
import { record, text } from './readers';

const readEnvelope = record({ code: text, msg: text }, 'code');

/**
 * Whether the service accepted a request. Never rejects. The user is told of a refusal: most operations do that themselves,
 * and for those with `result: 'reply'` it is done here. Don't pass a `silent`, `soft` or `ignored` one, which hide refusals.
 */
export async function isAccepted(request: Promise<unknown>) {
  try {
    const envelope = readEnvelope(await request);
    if (!envelope || envelope.code === '200') return true;
    showFailure(envelope, 'center');
  } catch (reason) {
    // The service's refusals are envelopes, and have been shown.
    if (reason instanceof Error) {
      console.warn('A request could not be sent.', reason);
      showFailure({ code: '404', msg: 'msg' in reason ? String(reason.msg) : undefined }, 'center');
    }
  }
  return false;
}

/** An error whose message is for the user, in the user's language. */
export const failure = (msg = '') => Object.assign(new Error(msg), { msg });

/** The `obj` of a response that a screen can't do without. Rejects on a failure, so that `useLoad` offers a retry. */
export async function required<T>(request: Promise<ReplyEnvelope<T>>) {
  const { code, msg, obj } = await request;
  if (code !== '200' || !obj) throw failure(msg);
  return obj;
}
