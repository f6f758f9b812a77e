// `npm run e2e -- home light` runs exactly the tests in `test/home` and `test/light`. Other arguments go to Playwright unchanged.
// With `--project quirks` they are those that `npm test` repeats with all quirks of real homes.
import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { createRequire } from 'node:module';

const areas = readdirSync('test');
const given = process.argv.slice(2);
const isOptionValue = (index) => /^(-g|--grep|--grep-invert)$/.test(given[index - 1] ?? '');
const args = given.map((arg, index) => (areas.includes(arg) && !isOptionValue(index) ? `test/${arg}/` : arg));
if (!given.some((arg) => arg.startsWith('--project'))) args.push('--project', 'e2e');

const playwright = createRequire(import.meta.url).resolve('@playwright/test/cli');
process.exit(spawnSync(process.execPath, [playwright, 'test', ...args], { stdio: 'inherit' }).status ?? 1);
