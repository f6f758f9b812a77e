// Tells what the browser's bundles are made of: `npm run weigh`, or `npm run weigh -- react-native-web` for the files of one entry.
// It weighs the everyday build, which is there in seconds; the release is some 7 % lighter.
import { gzipSync } from 'node:zlib';
import { buildWeb, contentsOf } from './web';

const inside = process.argv[2];

const kilobytes = (codes: string[]) => gzipSync(codes.join('\n')).length / 1000;

const entryOf = (source: string) =>
  /.*node_modules\/((@[^/]+\/)?[^/]+)/.exec(source)?.[1] ?? /src\/(screen\/)?[^/]+/.exec(source)?.[0] ?? source;

function print(title: string, codes: [name: string, code: string][]) {
  const byName = new Map<string, string[]>();
  for (const [name, code] of codes) byName.set(name, [...(byName.get(name) ?? []), code]);
  const weights = [...byName].map(([name, all]) => ({ name, weight: kilobytes(all) })).sort((a, b) => b.weight - a.weight);
  console.log(['', title, ...weights.slice(0, 40).map(({ name, weight }) => `${weight.toFixed(1).padStart(8)}  ${name}`)].join('\n'));
}

async function weigh() {
  await buildWeb();
  const { start, lazy } = contentsOf('everyday');
  print(
    `Every start loads ${kilobytes(Object.values(start)).toFixed(0)} KB, gzipped. In it, each gzipped alone:`,
    Object.entries(start)
      .filter(([source]) => !inside || entryOf(source) === inside)
      .map(([source, code]) => [inside ? source : entryOf(source), code]),
  );
  if (inside) return;
  print(
    'Loaded when needed, each with all that it brings:',
    lazy.flatMap(({ users, modules }) => users.map((user): [string, string] => [user, Object.values(modules).join('\n')])),
  );
}

void weigh();
