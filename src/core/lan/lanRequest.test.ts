import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { text } from 'node:stream/consumers';
import { expect, onTestFinished, test } from 'vitest';
import { testHome } from '../../../simulator/testing';
import { startPhone } from '../testing/startPhone';

const STATUS = '/VideoPlay/getPlayStatus';
const cinema = { ip: '192.168.1.44', port: 9529 };
const wifi = (ipAddress: string) => ({ type: 'wifi', isConnected: true, details: { ipAddress } });

async function start() {
  const home = await testHome();
  const phone = await startPhone({ url: home.url, load: () => import('./lanRequest') });
  // A device of the home network whose server runs here.
  phone.app.lanRoute = (url) => url.replace('//192.168.1.5:', '//127.0.0.1:');
  await phone.signIn();
  // Pushed immediately, so that it arrives before a delayed response.
  home.simulation.onAnnounce((_, event, id) => event === 'http_local_cb' && phone.emitMsg(event, { id: String(id) }));
  const relayed = () => home.simulation.operator.log.entries.filter(({ path }) => path === '/device/downHttpCmd').length;
  return { home, phone, relayed };
}

test('a request goes direct on the same network, or when the service has no relay', async () => {
  const { phone } = await start();
  const direct = () => ['192.168.1.200', '192.168.2.200'].map(phone.goesDirect);
  expect(direct()).toEqual([false, false]);
  phone.setGlobalNetInfo(wifi('192.168.1.23'));
  expect(direct()).toEqual([true, false]);
  phone.setGlobalNetInfo({ ...wifi('192.168.1.23'), type: 'cellular' });
  expect(direct()).toEqual([false, false]);
  phone.globalData.supportHttpPost = false;
  expect(direct()).toEqual([true, true]);
});

test('after one direct failure an address goes over the relay', async () => {
  const { phone, relayed } = await start();
  let works = true;
  const server = createServer((_, reply) => reply.writeHead(works ? 200 : 500).end('{"video":1}')).listen(0);
  onTestFinished(() => void server.close());
  const device = { ip: '192.168.1.5', port: (server.address() as AddressInfo).port };
  phone.setGlobalNetInfo(wifi('192.168.1.23'));

  expect(await phone.lanRequest(device, STATUS)).toMatchObject({ ok: true, json: { video: 1 } });
  works = false;
  expect(await phone.lanRequest(device, STATUS)).toMatchObject({ ok: false, fault: 'status', text: '{"video":1}' });
  expect(relayed()).toBe(0);

  const asking = new AbortController();
  const answer = phone.lanRequest(device, STATUS, { signal: asking.signal });
  await expect.poll(relayed).toBe(1);
  asking.abort();
  expect(await answer).toMatchObject({ ok: false, fault: 'aborted' });
});

test.each(['', 'OK', '<s:Envelope/>'])('a 200 with the body %j is a success, and the address stays direct', async (body) => {
  const { phone } = await start();
  const received: unknown[] = [];
  const server = createServer((request, reply) => {
    void text(request).then((sent) => {
      received.push([request.method, request.url, request.headers['content-type'], sent]);
      reply.end(body);
    });
  }).listen(0);
  onTestFinished(() => void server.close());
  const device = { ip: '192.168.1.5', port: (server.address() as AddressInfo).port };
  phone.setGlobalNetInfo(wifi('192.168.1.23'));

  const ask = { body: '<Play/>', headers: { 'Content-Type': 'text/xml' }, query: { id: 'a&b' }, timestamp: false };
  expect(await phone.lanRequest(device, '/Control', ask)).toEqual({ ok: true, via: 'direct', text: body, json: {} });
  expect(received).toEqual([['POST', '/Control?id=a%26b', 'text/xml', '<Play/>']]);
  expect(phone.goesDirect(device.ip)).toBe(true);
  expect(await phone.thirdGet(`http://127.0.0.1:${device.port}/`)).toBe(body);
});

test.each([0, 60])('each relayed request gets its own response, ready after %i ms', async (delayMs) => {
  const { home, phone } = await start();
  // Without a delay, the push is sent before the response that contains the request id.
  if (delayMs === 0) home.simulation.after = (_, run) => (run(), () => {});
  const answers = await Promise.all([phone.lanRequest(cinema, STATUS), phone.lanRequest(cinema, STATUS)]);
  expect(answers.map(({ json }) => json)).toEqual(Array(2).fill({ status: 200, video: { title: 'The Long Coast' } }));
});

test('a refusal by the relay shows a toast and fails the request', async () => {
  const { home, phone } = await start();
  await home.post('/operator/fault', { path: '/device/downHttpCmd', kind: 'refuse' });
  expect(await phone.lanRequest(cinema, STATUS)).toMatchObject({ ok: false, fault: 'refused' });
  expect(phone.screen.toasts).toHaveLength(1);
});

test.each(['evil.example', '10.0.0.1/steal?', 'me@10.0.0.1', '', undefined])('nothing is sent to the address %j', async (ip) => {
  const { phone, relayed } = await start();
  expect([await phone.lanRequest({ ip, port: 9529 }, STATUS), relayed()]).toMatchObject([{ fault: 'address' }, 0]);
});
