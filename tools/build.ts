import { readFileSync, writeFileSync } from 'node:fs';
import { licensesOf } from './licenses';
import { buildPhones, contentsOfPhone, phoneSystems } from './phones';
import { buildWeb, contentsOf } from './web';

const LICENSES = 'dist/licenses.txt';

async function build() {
  console.log(`web: ${await buildWeb('release')}`);
  console.log(`android, ios: ${await buildPhones('release')}`);
  const { start, lazy } = contentsOf('release');
  const web = [start, ...lazy.map(({ modules }) => modules)].flatMap(Object.keys);
  const phones = phoneSystems.flatMap((os) => contentsOfPhone('release', os));
  writeFileSync(LICENSES, readFileSync('src/img/font/LICENSE', 'utf8') + licensesOf([...web, ...phones]));
  console.log(`licences: ${LICENSES}`);
}

void build();
