import { assertComplete } from '#/core/request/assertComplete';

const TIMEOUT = 30_000;

/** Fails for an error page, also for one that comes with status 200. */
export async function downloadPicture(url: string) {
  const stop = new AbortController();
  const timer = setTimeout(() => stop.abort(), TIMEOUT);
  try {
    const answer = await fetch(url, { signal: stop.signal });
    const type = answer.headers.get('content-type') ?? '';
    // File stores often name no type at all, so only what is plainly text is refused.
    if (!answer.ok || /^(text\/|application\/(json|xml|xhtml))/i.test(type)) throw new Error(`No picture: ${answer.status} ${type}`);
    const received = await answer.arrayBuffer();
    assertComplete(answer, received, stop.signal);
    return new Uint8Array(received);
  } finally {
    clearTimeout(timer);
  }
}
