// Starts the app and the empty app in turn on the tests' phone, and prints what each start took of the processor.
// `bench/phone.ts` gives it a process of its own, which keeps to V8's interpreter: a phone's engine compiles nothing while it runs, either.
import { setTimeout as sleep } from 'node:timers/promises';
import { setFlagsFromString } from 'node:v8';
import { demoAccounts } from '../../simulator/accounts';
import type { Hardware } from '../../test/phones/host/hardware';
import { startPhone } from '../../test/phones/host/phone';
import { readBundle, type Bundle } from '../../test/phones/host/runtime';
import { watchModules, watchProcessor } from './processor';

const RUNS = 15;
/** The app saves the home's values two seconds after they came. */
const SAVING_MS = 4000;

const [homeUrl, appFile, emptyAppFile] = process.argv.slice(2) as [string, string, string];

/** Milliseconds of the processor by what it did, and how many modules it evaluated. */
export type Start = Awaited<ReturnType<typeof watchProcessor>> & { modules: number };

/** Signs in, and gives what the phone then keeps. */
async function storeHome(bundle: Bundle) {
  const phone = startPhone('android', homeUrl, {}, bundle);
  await phone.type('Phone number or email', demoAccounts[0].phone);
  await phone.type('Enter password', demoAccounts[0].password);
  await phone.press('checkbox');
  await phone.press('button', 'Sign in');
  await phone.see('Floor lamp');
  await sleep(SAVING_MS);
  phone.stop();
  return phone.hardware;
}

async function start(file: string, bundle: Bundle, text: string, kept: Partial<Hardware>): Promise<Start> {
  let modules = 0;
  const times = await watchProcessor(file, async () => {
    const phone = startPhone(
      'android',
      homeUrl,
      kept,
      watchModules(bundle, () => modules++),
    );
    await phone.see(text);
    phone.stop();
  });
  return { ...times, modules };
}

async function main() {
  // Set now, because the phone's layout is WebAssembly, which has to be compiled.
  for (const flag of ['--no-opt', '--no-maglev', '--no-sparkplug', '--no-flush-bytecode']) setFlagsFromString(flag);
  const app = readBundle(appFile);
  const emptyApp = readBundle(emptyAppFile);
  const { stores, secrets } = await storeHome(app);
  const starts: Record<'app' | 'emptyApp', Start[]> = { app: [], emptyApp: [] };
  for (let run = 0; run < RUNS; run++) {
    starts.app.push(await start(appFile, app, 'Floor lamp', { stores: new Map(stores), secrets: new Map(secrets) }));
    starts.emptyApp.push(await start(emptyAppFile, emptyApp, 'Empty', {}));
  }
  console.log(JSON.stringify(starts));
  process.exit();
}

// The phone takes unhandled rejections for its own.
main().catch((error: unknown) => {
  console.error(error);
  process.exit(1);
});
