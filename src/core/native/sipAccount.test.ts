import { afterEach, expect, test, vi } from 'vitest';
import { startPhone } from '../testing/startPhone';

afterEach(() => vi.unstubAllGlobals());

type Answer = object | null | 'refused';

/** The test answers each request for an account itself, in any order. */
async function start() {
  const calls: unknown[] = [];
  const answers: ((account: Answer) => void)[] = [];
  vi.stubGlobal(
    'fetch',
    () =>
      new Promise((resolve) => answers.push((obj) => resolve(Response.json(obj === 'refused' ? { code: '500' } : { code: '200', obj })))),
  );
  const AkuvoxBridge = {
    setSIPAccount: (...[sip]: unknown[]) => void calls.push(sip),
    quitSIPAccount: () => void calls.push('quit'),
    reConnectSIPAccount: () => void calls.push('reconnect'),
  };
  async function load() {
    // Loaded beforehand, because the first answer would have to wait for this module.
    await import('../request/toDeclaredType');
    return import('./sipAccount');
  }
  const phone = await startPhone({ url: 'https://service.example', bridges: { AkuvoxBridge }, load });
  await phone.setToken('login');
  phone.setHomeId('first', true);
  let appIs = (_state: string) => {};
  const stop = phone.followSipAccount((callback) => ((appIs = callback), () => {}));
  async function answer(index: number, account: Answer) {
    await vi.waitFor(() => expect(answers[index]).toBeDefined());
    answers[index]?.(account);
    await new Promise((resolve) => setTimeout(resolve, 20));
  }
  return { phone, calls, answer, stop, appIs };
}

test('the late account of the previous home is ignored, and so is one that arrives after the sign-out', async () => {
  const { phone, calls, answer, stop } = await start();
  phone.setHomeId('second');
  await answer(1, { user_sip: 'second' });
  await answer(0, { user_sip: 'first' });
  phone.emitMsg('home_change');
  await Promise.resolve();
  stop();
  await answer(2, { user_sip: 'late' });
  expect(calls).toEqual(['second', 'quit']);
});

test('the account rests in the background, and does not come back in a home that has none', async () => {
  const { phone, calls, answer, appIs } = await start();
  await answer(0, { user_sip: 'first' });
  ['background', 'active'].forEach(appIs);
  phone.setHomeId('second');
  await answer(1, null);
  appIs('active');
  expect(calls).toEqual(['first', 'quit', 'reconnect', 'quit']);
});

test("a failed request keeps this home's account, quits another home's, and is repeated in the foreground", async () => {
  const { phone, calls, answer, appIs } = await start();
  await answer(0, { user_sip: 'first' });
  phone.emitMsg('home_change');
  await answer(1, 'refused');
  expect(calls).toEqual(['first']);
  phone.setHomeId('second');
  await answer(2, 'refused');
  appIs('active');
  await answer(3, { user_sip: 'second' });
  expect(calls).toEqual(['first', 'quit', 'second']);
});
