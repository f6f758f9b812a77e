import { execSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from '@playwright/test';

const onPath = (...names: string[]) =>
  names.flatMap((name) => (process.env.PATH ?? '').split(delimiter).map((folder: string) => join(folder, name))).find(existsSync);

// The headless shell opens no browser window for each test, which halves the processor time of a run.
const find = () => onPath('chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome');

/** Android's own, so that texts take the room they take on a phone, in all languages. */
const fonts = 'fonts-roboto-unhinted fonts-noto-core fonts-noto-cjk';

function stop(advice: string): never {
  console.error(advice);
  process.exit(1);
}

/** Playwright's own download, which needs no rights on the machine. */
const hasOwn = () => existsSync(chromium.executablePath());

function runs(command: string) {
  try {
    execSync(command, { stdio: ['ignore', 'ignore', 'inherit'], env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } });
    return true;
  } catch {
    // It has said why.
    return false;
  }
}

function install() {
  console.log('Installing Chromium ...');
  const isRootOnDebian = process.getuid?.() === 0 && existsSync('/etc/debian_version');
  const packages = `apt-get install -y -qq --no-install-recommends chromium-headless-shell ${fonts}`;
  if (isRootOnDebian && runs(`apt-get update -qq && ${packages}`)) return;
  runs(`"${process.execPath}" node_modules/@playwright/test/cli.js install chromium`);
}

/** The browser for tests, pictures and measurements; `undefined` stands for Playwright's own. It is installed when missing. */
export function chromiumPath() {
  const named = process.env.CHROMIUM;
  if (named) return existsSync(named) ? named : (onPath(named) ?? stop(`CHROMIUM names ${named}, which does not exist.`));
  if (!find() && !hasOwn()) install();
  if (!find() && !hasOwn())
    stop('Chromium could not be installed. Install it yourself, or set CHROMIUM to the path of a Chromium or Chrome.');
  return find();
}
