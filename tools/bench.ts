// Runs the measurements in `bench/`: all, or those named. Each file's default export gets the address of a simulated
// home of its own, which serves the release build, and prints its figures.
import { readdirSync } from 'node:fs';
import { servePhone } from '../simulator/phone';
import { startHome } from '../simulator/server';
import { buildWeb } from './web';

const known = readdirSync('bench').map((file) => file.replace(/\.ts$/, ''));
const asked = process.argv.slice(2);

async function bench(names: string[]) {
  const folder = await buildWeb('release');
  for (const name of names) {
    const { default: measure } = require(`../bench/${name}.ts`) as { default: (origin: string) => Promise<void> };
    const home = await startHome({ quiet: true, extend: servePhone(folder) });
    console.log(`\n${name}`);
    await measure(home.url);
    await home.close();
  }
}

if (asked.every((name) => known.includes(name))) void bench(asked.length > 0 ? asked : known);
else {
  console.error(`The measurements are: ${known.join(', ')}.`);
  process.exitCode = 1;
}
