// Runs the measurements in `bench/`: all, or those named. Each file's default export gets the address and the world
// of a simulated home of its own, which serves the release build, and gives its figures. One that takes no address needs no build.
import { readdirSync } from 'node:fs';
import { loadavg } from 'node:os';
import { linesOf, timeLoop, type Figures } from '../bench/support/figures';
import { servePhone } from '../simulator/phone/webApp';
import { startHome, type RunningHome } from '../simulator/server';
import { buildWeb } from './web';

type Measure = (origin: string, world?: RunningHome['world'], home?: RunningHome) => Promise<Figures>;

const known = readdirSync('bench').flatMap((file) => /^(.*)\.ts$/.exec(file)?.[1] ?? []);
const asked = process.argv.slice(2);

async function take(measure: Measure) {
  if (measure.length === 0) return measure('');
  const home = await startHome({ quiet: true, extend: servePhone(await buildWeb('release')) });
  return measure(home.url, home.world, home).finally(home.close);
}

async function bench(names: string[]) {
  const table = ['"phone": the processor slowed 4 times and, while the page loads, a mobile network. Budgets for times follow loopMs.'];
  for (const name of names) {
    const { default: measure } = require(`../bench/${name}.ts`) as { default: Measure };
    const loopMs = timeLoop();
    const title = `\n${name} (loopMs ${loopMs}, load ${loadavg()[0]!.toFixed(1)})`;
    // One that fails leaves the others their turn.
    const lines = await take(measure).then(
      (figures) => linesOf(figures, loopMs),
      (error: unknown) => [`FAILED  ${String(error)}`],
    );
    console.log([title, ...lines].join('\n'));
    table.push(title, ...lines);
    if (lines.some((line) => line.startsWith('FAILED'))) process.exitCode = 1;
  }
  if (names.length > 1) console.log(['\n\nAll figures', ...table].join('\n'));
  // One that failed has left its browser open, which would keep this process alive.
  process.exit();
}

if (asked.every((name) => known.includes(name))) void bench(asked.length > 0 ? asked : known);
else {
  console.error(`The measurements are: ${known.join(', ')}.`);
  process.exitCode = 1;
}
