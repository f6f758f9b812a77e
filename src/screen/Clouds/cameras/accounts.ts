import { pollUntil } from '#/core/loading/pollUntil';
import { ServiceApi } from '#/core/request/ServiceApi';

/** `global` of an account in China, and of one anywhere else. */
export const CHINA = '0';
export const ELSEWHERE = '1';

const POLL_EVERY = 5000;
const POLLS = 7;

/** Screens load an account by its id, so that its secret and token never travel as route parameters. */
export async function loadAccount(mapId: string) {
  const answer = await ServiceApi.getYsAuthListDTO();
  return answer?.lst?.find((account) => account.mapId === mapId);
}

/** Hands a developer account to the service and waits until the service has a token for it. `msg` is its last message. */
export async function authoriseAccount(account: { appKey: string; appSecret: string; global: string }, signal: AbortSignal) {
  const started = await ServiceApi.initSelfToken(account);
  if (started.code !== '200' || signal.aborted) return { ok: false, msg: started.msg };

  let msg: string | undefined;
  async function hasToken() {
    const reply = await ServiceApi.getSelfToken({ appKey: account.appKey });
    msg = reply.msg;
    return reply.code === '200' && !!reply.obj?.token;
  }
  const ok =
    (await hasToken()) ||
    (await pollUntil({ request: hasToken, until: (has) => has || undefined, every: POLL_EVERY, tries: POLLS - 1, signal }));
  return { ok: !!ok, msg };
}
