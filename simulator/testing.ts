import { onTestFinished } from 'vitest';
import { operations, type OperationName, type Operations } from '#/service';
import type { AnswerOf, ReplyEnvelope, Row } from '#/service/row';
import { demoAccounts } from './accounts';
import { startHome } from './server';

/** A simulated home for one test in Node, and callers who speak to it over HTTP. */
export async function testHome() {
  const home = await startHome({ quiet: true });
  onTestFinished(home.close);

  const post = (path: string, body: unknown, headers = {}) =>
    fetch(home.url + path, { method: 'POST', headers: { 'content-type': 'application/json', ...headers }, body: JSON.stringify(body) });

  const caller =
    (headers: Record<string, string> = {}) =>
    async <N extends OperationName>(name: N, fields: Record<string, string> = {}) => {
      const { method, path }: Row = operations[name];
      const form = new URLSearchParams(fields);
      const answer = await (method === 'json'
        ? post(`/app${path}`, fields, headers)
        : method === 'form'
          ? fetch(`${home.url}/app${path}`, { method: 'POST', headers, body: form })
          : fetch(`${home.url}/app${path}?${form.toString()}`, { headers }));
      return (await answer.json()) as ReplyEnvelope<AnswerOf<Operations[N]>>;
    };

  const anybody = caller();
  const tokenOf = async ({ phone, password }: { phone: string; password: string } = demoAccounts[0]) =>
    (await anybody('loginIn', { loginName: phone, password })).obj?.token ?? '';

  return {
    ...home,
    post,
    caller,
    anybody,
    tokenOf,
    signIn: async (account?: Parameters<typeof tokenOf>[0]) => caller({ token: await tokenOf(account) }),
    read: async (path: string) => (await fetch(home.url + path)).text(),
  };
}
