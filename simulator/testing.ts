import { onTestFinished } from 'vitest';
import { callerOf, tokenOf } from './caller';
import { startHome } from './server';

/** A simulated home for one test in Node, and callers who speak to it over HTTP. */
export async function testHome() {
  const home = await startHome({ quiet: true });
  onTestFinished(home.close);

  const post = (path: string, body: unknown, headers = {}) =>
    fetch(home.url + path, { method: 'POST', headers: { 'content-type': 'application/json', ...headers }, body: JSON.stringify(body) });

  const caller = (headers?: Record<string, string>) => callerOf(home.url, headers);
  const token = (account?: Parameters<typeof tokenOf>[1]) => tokenOf(home.url, account);

  return {
    ...home,
    post,
    caller,
    anybody: caller(),
    tokenOf: token,
    signIn: async (account?: Parameters<typeof tokenOf>[1]) => caller({ token: await token(account) }),
    read: async (path: string) => (await fetch(home.url + path)).text(),
  };
}
