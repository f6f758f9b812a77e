import { operations, type OperationName, type Operations } from '#/service';
import { fieldsOf, type AnswerOf, type ReplyEnvelope, type Row } from '#/service/row';
import { demoAccounts } from './accounts';

const asTexts = (fields: object) => new URLSearchParams(Object.entries(fields).map(([name, value]) => [name, String(value)]));

/** A phone without a screen: calls the operations of a simulated home over HTTP. */
export const callerOf =
  (url: string, ownHeaders: Record<string, string> = {}) =>
  async <N extends OperationName>(name: N, { body, ...fields }: { body?: unknown; [field: string]: unknown } = {}) => {
    const row: Row = operations[name];
    // A connection that is kept open ends with its home, and the next one may have the same address.
    const headers = { connection: 'close', ...ownHeaders };
    const inQuery = fieldsOf(row).flatMap((field) => (field.place === 'query' ? field.name : []));
    const part = (wanted: boolean) => Object.fromEntries(Object.entries(fields).filter(([field]) => inQuery.includes(field) === wanted));
    const address = `${url}/app${row.path}`;
    const json = { method: 'POST', headers: { ...headers, 'content-type': 'application/json' }, body: JSON.stringify(body ?? part(false)) };
    const answer = await (row.method === 'GET'
      ? fetch(`${address}?${asTexts(fields)}`, { headers })
      : fetch(`${address}?${asTexts(part(true))}`, row.method === 'json' ? json : { method: 'POST', headers, body: asTexts(part(false)) }));
    return (await answer.json()) as ReplyEnvelope<AnswerOf<Operations[N]>>;
  };

export const tokenOf = async (url: string, { phone, password }: { phone: string; password: string } = demoAccounts[0]) =>
  (await callerOf(url)('loginIn', { loginName: phone, password, loginType: phone.includes('@') ? 2 : 1 })).obj?.token ?? '';
