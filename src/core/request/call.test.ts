import { once } from 'node:events';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { text } from 'node:stream/consumers';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { form, get, json, type ResultKind } from '#/service/row';
import { startPhone, type Phone } from '../testing/startPhone';

// A bare server, so that each test sees what goes over the wire and decides when and how it is answered.
let server: ReturnType<typeof createServer>;
let phone: Phone;
let url: string;

beforeEach(async () => {
  server = createServer().listen(0, '127.0.0.1');
  await once(server, 'listening');
  url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  phone = await startPhone({ url });
  await phone.setToken('first');
  phone.setHomeId('A');
});

afterEach(() => server.close().closeAllConnections());

/** Starts something, and holds its request at the server. */
async function held<T>(start: () => Promise<T>) {
  const result = start().then(
    (value) => ({ value }),
    (error: unknown) => ({ error }),
  );
  const [request, response] = (await once(server, 'request')) as [IncomingMessage, ServerResponse];
  const after = (act: () => unknown) => (act(), result);
  return {
    address: request.url?.replace(/[?&]_t=[\d.]+$/, ''),
    headers: request.headers,
    body: await text(request),
    result,
    answer: (body: unknown, status = 200) => after(() => response.writeHead(status).end(JSON.stringify(body))),
    drop: () => after(() => response.destroy()),
  };
}

const ok = (obj?: unknown) => ({ code: '200', obj });
const refused = { code: '500', msg: 'No.' };
const told = () => phone.screen.toasts.map((toast) => toast.text);

describe('the request', () => {
  test.each([
    [get('/a/b', 'id gone later?'), { id: 'x&admin=1#' }, '/app/a/b?id=x%26admin%3D1%23&gone=', ''],
    [form('/a/b', 'ids, name on'), { ids: ['1', '2'], name: '厅 +', on: false }, '/app/a/b', 'ids=1%2C2&name=%E5%8E%85%20%2B&on=false'],
    [form('/a/b', 'name'), { name: '🏠🏠'.slice(0, 3) }, '/app/a/b', 'name=%F0%9F%8F%A0%EF%BF%BD'],
    [json('/a/b', '?id', { body: () => [] }), { id: '1&x=2', body: ['d1'] }, '/app/a/b?id=1%26x%3D2', '["d1"]'],
  ])('%# is encoded', async (row, fields, address, body) => {
    expect(await held(() => phone.send(row, fields as never))).toMatchObject({ address, body, headers: { token: 'first', homeid: 'A' } });
  });

  test('may be answered by a text that begins with a byte order mark', async () => {
    server.once('request', (_, response) => response.end(`\ufeff${JSON.stringify(ok('é'))}`));
    expect(await phone.send(get('/a/b'), {})).toMatchObject({ code: '200', obj: 'é' });
  });

  test('is not made when a field would change its path', async () => {
    expect(await phone.send(get('/{cloud}/list', '{cloud}'), { cloud: '../member' })).toMatchObject({ code: '404', fault: 'format' });
  });
});

test.each<[ResultKind, unknown, object, string[]]>([
  ['standard', 7, { error: refused }, ['center']],
  ['plain', 7, { error: refused }, ['bottom']],
  ['silent', 7, { error: refused }, []],
  ['soft', 7, { value: undefined }, []],
  ['ignored', undefined, { value: undefined }, []],
  ['envelope', ok(7), { error: refused }, ['bottom']],
  ['reply', ok(7), { value: refused }, []],
])('the result kind %s', async (result, value, failure, positions) => {
  const ask = () => held(() => phone.call(get('/a/b', '', { result }), {}, { loading: true }));
  expect(await (await ask()).answer(ok(7))).toEqual({ value });
  const second = await ask();
  expect(phone.screen.loading).toBe(1);
  expect(await second.answer(refused)).toEqual(failure);
  expect(phone.screen).toEqual({ loading: 0, toasts: positions.map((position) => ({ text: 'No.', position })) });
});

test('no network, an error status, a malformed response and a time-out are all "404", and only the first blames the network', async () => {
  const ask = () => held(() => phone.ServiceApi.getMemberInfo());
  const failure = { error: { code: '404' } };
  expect(await (await ask()).drop()).toMatchObject(failure);
  expect(await (await ask()).answer(ok(), 502)).toMatchObject(failure);
  expect(await (await ask()).answer('Welcome to the hotel')).toMatchObject(failure);
  const slow = await held(() => phone.requestService('/a/b', { timeout: 1_000 }).then((reply) => phone.settle(get('/a/b'), reply)));
  expect(await slow.result).toEqual({ error: { code: '404', fault: 'timeout' } });
  expect(told()).toEqual(['http_error', 'request_wrong', 'request_wrong', 'request_wrong']);
});

test.each([
  ['a change that may have been made', {}, 502, 'answer_lost'],
  ['a change whose connection broke', {}, 0, 'answer_lost'],
  ['a change that was rejected, such as one with too large a picture,', {}, 413, 'request_wrong'],
  ['a question whose connection broke', { readOnly: true }, 0, 'http_error'],
] as const)('%s is told as such', async (_, options, status, text) => {
  const change = await held(() => phone.call(form('/a/b', '', options), {}));
  expect(await (status ? change.answer(ok(), status) : change.drop())).toMatchObject({ error: { code: '404' } });
  expect(told()).toEqual([text]);
});

test.each([429, 503])('while the service answers %i, the home is asked for again each time', async (status) => {
  const { refreshScenesCache } = await import('../home/refresh');
  const askAgain = vi.fn<() => void>();
  phone.addListener('home_load_failed', askAgain);
  for (const times of [1, 2, 3]) {
    await (await held(refreshScenesCache)).answer({}, status);
    expect(askAgain).toHaveBeenCalledTimes(times);
  }
});

test('a change that never left a phone without a network has failed', async () => {
  phone.setGlobalNetInfo({ type: 'none', isConnected: false });
  server.close().closeAllConnections();
  await expect(phone.call(form('/a/b'), {})).rejects.toMatchObject({ code: '404' });
  expect(told()).toEqual(['http_error']);
});

test.each([
  [
    { weather: null, list: [null, { uuid: '1', name: null }], ids: ['1', null] },
    { weather: undefined, list: [{ uuid: '1', name: undefined }], ids: ['1'] },
  ],
  [
    { readings: [1, null, 3], rows: [null] },
    { readings: [1, null, 3], rows: [] },
  ],
  [null, null],
])('of %j null fields are cleared and null rows dropped, but the gaps of a series stay', async (obj, value) => {
  expect(await (await held(() => phone.call(get('/a/b'), {}))).answer(ok(obj))).toStrictEqual({ value });
});

test('an answer has the form that its row declares, also one that an older version has stored; a malformed one is a failure', async () => {
  const ask = () => held(() => phone.ServiceApi.getMemberCenter());
  await (await ask()).answer(ok({ nickName: 7, tel: null }));
  phone.store.cache.forEach((text, key) => phone.store.cache.set(key, text.replace('"nickName":"7"', '"nickName":8')));
  expect(await (await ask()).drop()).toEqual({ value: { nickName: '8', tel: '' } });
  phone.setCloudConnected(true);
  expect(await (await ask()).answer(ok('Welcome'))).toMatchObject({ error: { code: '404' } });
  expect(told()).toEqual(['request_wrong']);
});

test('a message that is not text is replaced by the default one', async () => {
  await (await held(() => phone.call(get('/a/b'), {}))).answer({ code: '500', msg: { en: 'No.' } });
  expect(told()).toEqual(['request_wrong']);
});

describe('the offline cache', () => {
  const row = get('/a/b', 'id', { cache: 'b' });
  const ask = (id = 'd1', fresh = false) => held(() => phone.call(row, { id }, { fresh }));
  const missing = { error: { code: '404' } };

  test('answers for the same home and fields while the push channel is down, also after a restart', async () => {
    await (await ask()).answer(ok('kept'));
    await (await ask()).answer(refused);
    phone = await startPhone({ url, store: phone.store });
    expect(await (await ask()).drop()).toEqual({ value: 'kept' });
    expect(await (await ask('d2')).drop()).toMatchObject(missing);
    phone.setHomeId('B');
    expect(await (await ask()).drop()).toMatchObject(missing);
    phone.setHomeId('A');
    phone.setCloudConnected(true);
    expect(await (await ask()).drop()).toMatchObject(missing);
  });

  test('answers without a request on a Wi-Fi that cannot reach the service, unless it has to be fresh', async () => {
    phone.setGlobalNetInfo({ type: 'wifi', isConnected: true });
    await (await ask()).answer(ok('kept'));
    await (await ask()).drop();
    expect(await phone.call(row, { id: 'd1' })).toBe('kept');
    expect(await (await ask('d1', true)).answer(ok('new'))).toEqual({ value: 'new' });
  });

  test('never answers a request for fresh data, not even after it has failed', async () => {
    await (await ask()).answer(ok('kept'));
    expect(await (await held(() => phone.call(row, { id: 'd1' }, { fresh: true }))).drop()).toHaveProperty('error');
  });

  test('keeps a secret response in the secure store', async () => {
    await (await held(() => phone.call({ ...row, secure: true }, { id: 'd1' }))).answer(ok('482913'));
    expect(phone.store.cache.size).toBe(0);
    expect([...phone.store.secrets.values()].join()).toContain('482913');
  });
});

test('a response that arrives after a home switch changes no store or cache', async () => {
  const effect = vi.fn<() => void>();
  const late = await held(() => phone.call(get('/a/b', '', { cache: 'b' }), {}, {}, effect));
  phone.setHomeId('B');
  expect(await late.answer(ok('of A'))).toEqual({ error: { code: '404', fault: 'stale' } });
  expect(effect).not.toHaveBeenCalled();
  expect(phone.store.cache.size).toBe(0);
});

test.each([ok(), refused])('a save of several steps does not go on in the next home after the answer %j', async (reply) => {
  const { isAccepted } = await import('./accepted');
  const sent: string[] = [];
  function step(name: string, result?: ResultKind) {
    sent.push(name);
    return phone.call(form(`/a/${name}`, '', { result }), {});
  }
  const inTurn = await held(() => step('first').then(() => step('second')));
  const allTheSame = await held(async () => {
    for (const name of ['third', 'fourth']) await isAccepted(step(name, 'reply'));
  });
  phone.setHomeId('B');
  expect(await inTurn.answer(reply)).toHaveProperty('error');
  void allTheSame.answer(reply);
  await new Promise((done) => setTimeout(done, 100));
  expect(sent).toEqual(['first', 'third']);
});

test.each([
  ['A', ok(), ''],
  ['B', ok(), 'A'],
  ['A', refused, 'A'],
])('deleting home %s, answered %j, leaves "%s" current', async (homeId, reply, current) => {
  await (await held(() => phone.ServiceApi.delHome({ homeId }))).answer(reply);
  expect(phone.getHomeId()).toBe(current);
});

test('a home that was switched to while it was being deleted does not stay current', async () => {
  const deleting = await held(() => phone.ServiceApi.delHome({ homeId: 'B' }));
  phone.setHomeId('B');
  await deleting.answer(ok());
  expect(phone.getHomeId()).toBe('');
});

test('a 401 ends the login with one message, and a late one does not end the next', async () => {
  const ask = () => held(() => phone.ServiceApi.getMemberInfo());
  const first = await ask();
  const second = await ask();
  const late = await ask();
  await first.answer({}, 401);
  await second.answer({}, 401);
  expect([phone.getToken(), phone.getHomeId()]).toEqual(['', '']);
  await phone.setToken('second');
  await late.answer({}, 401);
  expect(phone.getToken()).toBe('second');
  expect(told()).toHaveLength(1);
});

test('third parties get none of our headers, and their 401 ends no login', async () => {
  const asked = await held(() => phone.thirdGet(`${url}/tv?x=1`));
  expect(asked.address).toBe('/tv?x=1');
  expect(asked.headers).not.toHaveProperty('token');
  expect(await asked.answer({}, 401)).toMatchObject({ value: { code: '404' } });
  expect(phone.getToken()).toBe('first');
});
