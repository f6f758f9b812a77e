import { expect, onTestFinished, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { openLink } from '#/platform/simulated/link.web';
import { testHome } from '../testing';
import { phoneOf } from './phones';

const { emit } = vi.hoisted(() => ({ emit: vi.fn<(name: string, payload: unknown) => void>() }));
vi.mock('react-native', () => ({ DeviceEventEmitter: { emit } }));

/** A phone, and the browser's end of the link for a page that has just been served. */
async function servedPage() {
  const home = await testHome();
  const phone = phoneOf(home.simulation);
  const start = { state: phone.state, bridges: {}, seen: phone.lastBroadcast };
  const sockets: WebSocket[] = [];
  vi.stubGlobal('location', { origin: home.url });
  vi.stubGlobal(
    'WebSocket',
    class extends WebSocket {
      constructor(url: string) {
        super(url);
        sockets.push(this);
      }
    },
  );
  onTestFinished(() => sockets.forEach((socket) => socket.removeAllListeners('close')));
  const seen: boolean[] = [];
  return { home, phone, seen, connect: () => openLink(start, () => seen.push(start.state.foreground)) };
}

test('a page that connects late gets the changes and events that it missed, in order', async () => {
  const { phone, seen, connect } = await servedPage();
  phone.set({ foreground: false });
  phone.sendEvent('sonosSearch', { ip: '192.168.1.60' });
  phone.set({ foreground: true });
  await connect();
  await expect.poll(() => seen.slice(0, 2)).toEqual([false, true]);
  expect(emit.mock.calls).toEqual([['sonosSearch', '{"ip":"192.168.1.60"}']]);
});

test('a bridge answers by result, callback or error, and the log masks secrets', async () => {
  const { phone, connect } = await servedPage();
  phone.bridges.Door = {
    open: { args: 'token unit', run: (_token: string, _unit: string, done: (text: string) => void) => (done('opened'), 7) },
    jam: { run: () => Promise.reject(Object.assign(new Error('Jammed'), { code: 3 })) },
  };
  const { call } = await connect();
  const done = vi.fn<(text: string) => void>();
  expect(await call('Door', 'open', ['abc', '{"sip":"12","password":"abc"}', done])).toBe(7);
  expect(done).toHaveBeenCalledWith('opened');
  await expect(call('Door', 'jam', [])).rejects.toMatchObject({ message: 'Jammed', code: 3 });
  expect(phone.calls[0]?.args).toEqual({ token: '•••', unit: { sip: '12', password: '•••' } });
});

test.each([{ os: 'web' }, { colour: 'red' }, { code: 7 }])('the operator cannot set %o', async (change) => {
  const { home, phone } = await servedPage();
  expect((await home.post('/operator/phone', { network: 'none', ...change })).status).toBe(400);
  expect(phone.state.network).toBe('home');
});
