import type { ReplyEnvelope } from '#/service/row';
import { isStale, showFailure, type Reply } from './client';
import { record, text } from './readers';

const readEnvelope = record({ code: text, msg: text }, 'code');

/** Whatever awaits it never continues. */
const never = () => new Promise<never>(() => {});

/**
 * Whether the service accepted a request. Never rejects. Once the home or the login was left it never resolves either, because the caller's
 * next request would go to the next home. The user sees a refusal: most operations show it themselves, and for those with `result: 'reply'`
 * it is shown here. Don't pass a `silent`, `soft` or `ignored` one, which hide refusals.
 */
export async function isAccepted(request: Promise<unknown>) {
  try {
    const answer = await request;
    if (isStale(answer)) return await never();
    const envelope = readEnvelope(answer);
    if (!envelope || envelope.code === '200') return true;
    showFailure(envelope, 'center');
  } catch (reason) {
    if (isStale(reason)) return never();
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
  const { code, msg, obj, fault, rejected } = (await request) as Reply<T>;
  if (code !== '200' || !obj) throw Object.assign(failure(msg), { fault, rejected });
  return obj;
}
