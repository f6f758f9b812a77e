// Runs the measurements in `bench/`: all, or those named. Each file's default export gets the address and the world
// of a simulated home of its own, which serves the release build, and prints its figures. One that takes no address needs no build.
import { readdirSync } from 'node:fs';
import { servePhone } from '../simulator/phone/webApp';
import { startHome } from '../simulator/server';
import type { World } from '../simulator/world';
import { buildWeb } from './web';

const known = readdirSync('bench').map((file) => file.replace(/\.ts$/, ''));
const asked = process.argv.slice(2);

async function bench(names: string[]) {
  let folder: string | undefined;
  for (const name of names) {
    const { default: measure } = require(`../bench/${name}.ts`) as { default: (origin: string, world?: World) => Promise<void> };
    console.log(`\n${name}`);
    if (measure.length === 0) {
      await measure('');
      continue;
    }
    folder ??= await buildWeb('release');
    const home = await startHome({ quiet: true, extend: servePhone(folder) });
    await measure(home.url, home.world);
    await home.close();
  }
}

if (asked.every((name) => known.includes(name))) void bench(asked.length > 0 ? asked : known);
else {
  console.error(`The measurements are: ${known.join(', ')}.`);
  process.exitCode = 1;
}
