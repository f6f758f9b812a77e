import { afterAll, afterEach, beforeAll } from 'vitest';
import { demoAccounts } from '../../simulator/accounts';
import { startHome } from '../../simulator/server';
import type { PhoneSystem } from '../../tools/phones';
import { operatorOf } from '../support/operator';
import type { Hardware } from './host/hardware';
import { startPhone } from './host/phone';
import { createRadio } from './host/radio';

type Options = {
  /** Stays on the sign-in screen. */
  signedOut?: boolean;
  /** Has the native host's bridge for it. */
  bluetooth?: boolean;
  hardware?: Partial<Hardware>;
};

/** Starts a simulated home, and the app on a phone beside it. */
async function startApp(os: PhoneSystem, { hardware, bluetooth }: Options) {
  const server = await startHome({ quiet: true });
  const home = { ...server, ...operatorOf(server.url) };
  const radio = () => createRadio(server.simulation, os, (...event) => void phone.report(event));
  const phone = startPhone(os, home.url, { ...hardware, bridges: { ...hardware?.bridges, ...(bluetooth && { BLEBridge: radio() }) } });

  /** The newest entry of a kind in the home's log. */
  const lastLogged = async (kind: string) => (await home.log()).filter((entry) => entry.kind === kind).at(-1);

  /** The id of a device in the first demo home. */
  function idOf(name: string) {
    const device = home.world.homes[0]!.devices.find((it) => it.name === name);
    if (!device) throw new Error(`The demo home has no device "${name}".`);
    return device.deviceId;
  }

  /** Opens a route by a link. */
  async function open(route: string, params: Record<string, string> = {}) {
    await phone.openLink(`zqv://${route}?${new URLSearchParams(params).toString()}`);
    await phone.until(`${route} to be on top`, async () => (await lastLogged('click'))?.page === route);
  }

  async function signIn() {
    await phone.type('Phone number or email', demoAccounts[0].phone);
    await phone.type('Enter password', demoAccounts[0].password);
    await phone.press('checkbox');
    await phone.press('button', 'Sign in');
    await phone.see('Maple House');
    await phone.until('the push channel', async () => (await home.channel()).cloud.phones.length);
  }

  return { ...phone, home, lastLogged, idOf, open, signIn, openDevice: (name: string) => open('DeviceDetail', { deviceId: idOf(name) }) };
}

export type App = Awaited<ReturnType<typeof startApp>>;

/**
 * Declares tests that run once on Android and once on iOS (`vitest.config.mts`). They share a running app, which is signed in and returns
 * to the Home tab after each test. A fault of the app fails the test in which it happened. `app` is filled in before the first test runs.
 */
export function onBothPhones(declare: (app: App, os: PhoneSystem) => void, options: Options = {}) {
  const os = process.env.PHONE as PhoneSystem;
  const app = {} as App;
  beforeAll(async () => {
    Object.assign(app, await startApp(os, options));
    await (options.signedOut ? app.find('button', 'Sign in') : app.signIn());
  });
  afterEach(async () => {
    if (!options.signedOut) await app.openLink('zqv://Home');
    app.throwFaults();
  });
  afterAll(async () => {
    app.stop();
    await app.home.close();
  });
  declare(app, os);
}
