import { once } from 'node:events';
import { connect } from 'node:net';
import { expect, onTestFinished, test } from 'vitest';
import { WebSocket } from 'ws';
import { control } from './device/control';
import { testHome } from './testing';

const PUSH = '/push/?EIO=4&transport=websocket';
const upgrade = { connection: 'Upgrade', upgrade: 'websocket', 'sec-websocket-version': '13', 'sec-websocket-key': `${'A'.repeat(22)}==` };
const deepJson = '['.repeat(100_000) + ']'.repeat(100_000);

/** By hand, for `fetch` sets `Host` itself. */
async function send(url: string, line: string, headers: Record<string, string>, body = '') {
  const { host, port } = new URL(url);
  const socket = connect(Number(port), '127.0.0.1').on('error', () => {});
  onTestFinished(() => void socket.destroy());
  const fields = Object.entries({ host, 'content-length': body.length, ...headers }).map(([name, value]) => `${name}: ${value}\r\n`);
  await new Promise((resolve) => socket.write(`${line} HTTP/1.1\r\n${fields.join('')}\r\n${body}`, resolve));
  return { socket, status: async () => Number(String((await once(socket, 'data'))[0]).split(' ')[1]) };
}

test.each<[string, Record<string, string>, boolean]>([
  ['a client that is no browser', {}, true],
  ['its own page', { host: 'localhost:8080', origin: 'http://localhost:8080' }, true],
  ['its own page at an IP address', { host: '[::1]:8080', origin: 'http://[::1]:8080' }, true],
  ['another site', { origin: 'https://other.example' }, false],
  ['another port of this machine', { host: 'localhost:8080', origin: 'http://localhost:3000' }, false],
  ['a sandboxed frame', { origin: 'null' }, false],
  ['a name that was pointed at this machine', { host: 'other.example:8080', origin: 'http://other.example:8080' }, false],
])('a form and both sockets from %s', async (_name, headers, allowed) => {
  const { url, world } = await testHome();
  const door = world.homes[0]!.devices.find(({ name }) => name === 'Front door')!;
  const form = { ...headers, 'content-type': 'application/x-www-form-urlencoded' };
  const posted = await send(url, 'POST /operator/value', form, `deviceId=${door.deviceId}&funNo=status&funVal=true`);
  expect([await posted.status(), door.values.status]).toEqual(allowed ? [200, 'true'] : [403, 'false']);
  for (const path of ['/', PUSH])
    expect(await (await send(url, `GET ${path}`, { ...upgrade, ...headers })).status()).toBe(allowed ? 101 : 403);
});

// In the following tests, an error that would end the process fails the run as an uncaught exception.

test('an upgrade to an unknown path is refused, and may be reset meanwhile', async () => {
  const { url, read } = await testHome();
  const reset = await send(url, 'GET /nowhere', upgrade);
  const waiting = await send(url, 'GET /nowhere', upgrade);
  await read('/operator/log');
  reset.socket.resetAndDestroy();
  expect(await waiting.status()).toBe(404);
});

test('deeply nested JSON is ignored on both sockets', async () => {
  const { url } = await testHome();
  const local = new WebSocket(url);
  await once(local, 'open');
  local.send(`{"cmd":"reg","homeId":${deepJson}}`);
  local.send('{"cmd":"reg"}');
  expect(String((await once(local, 'message'))[0])).toContain('regResult');

  const push = new WebSocket(url + PUSH);
  await once(push, 'message');
  push.send('40');
  await once(push, 'message');
  push.send(`42["clickLog",{"params":${deepJson}}]`);
  push.send(`42["reg",{"token":${deepJson}}]`);
  expect(String((await once(push, 'message'))[0])).toContain('regErr');
});

test('a device survives deeply nested JSON inside a value', async () => {
  const { simulation, world } = await testHome();
  const home = world.homes[0]!;
  const alarm = home.devices.find(({ name }) => name === 'Alarm')!;
  control(simulation, home, alarm.deviceId, 'status', `{"status":1,"type":${deepJson}}`);
  expect(() => simulation.advanceClock(60_000)).not.toThrow();
});
