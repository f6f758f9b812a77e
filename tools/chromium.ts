import { execSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const onPath = (...names: string[]) =>
  names.flatMap((name) => (process.env.PATH ?? '').split(delimiter).map((folder: string) => join(folder, name))).find(existsSync);

// The headless shell opens no browser window for each walk, which halves the processor time of a run.
const find = () => onPath('chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome');

/** Android's own, so that texts take the room they take on a phone, in all languages. */
const fonts = 'fonts-roboto-unhinted fonts-noto-core fonts-noto-cjk';

function stop(advice: string): never {
  console.error(advice);
  process.exit(1);
}

/** The browser for walks, pictures and measurements. As root on Debian it is installed when missing. */
export function chromiumPath() {
  const named = process.env.CHROMIUM;
  if (named) return existsSync(named) ? named : (onPath(named) ?? stop(`CHROMIUM names ${named}, which does not exist.`));
  if (!find() && process.getuid?.() === 0 && existsSync('/etc/debian_version')) {
    console.log('Installing Chromium ...');
    execSync(`apt-get update -qq && apt-get install -y -qq --no-install-recommends chromium-headless-shell ${fonts}`, {
      stdio: ['ignore', 'ignore', 'inherit'],
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    });
  }
  return (
    find() ??
    stop('Install Chromium (Debian: `sudo apt-get install chromium-headless-shell`), or set CHROMIUM to the path of a Chromium or Chrome.')
  );
}
