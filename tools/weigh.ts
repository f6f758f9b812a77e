// Tells what the browser's bundles are made of: `npm run weigh`, or `npm run weigh -- react-native-web` for the files of one entry.
import { readdirSync, readFileSync } from 'node:fs';
import { SourceMap, type SourceMapPayload } from 'node:module';
import { gzipSync } from 'node:zlib';
import { buildWeb, webFolders } from './web';

const folder = webFolders.mapped;
const bundles = `${folder}/_expo/static/js/web`;
const inside = process.argv[2];

const kilobytes = (code: string) => gzipSync(code).length / 1000;

/** Metro begins each module on a new line. Tables of data have no source in the map. */
function modulesOf(bundle: string) {
  const map = new SourceMap(JSON.parse(readFileSync(`${bundles}/${bundle}.map`, 'utf8')) as SourceMapPayload);
  return readFileSync(`${bundles}/${bundle}`, 'utf8')
    .split('\n')
    .map((code, line) => {
      const entry = map.findEntry(line, code.length >> 1);
      const isMapped = 'originalSource' in entry && entry.generatedLine === line && !!entry.originalSource;
      return { code, source: isMapped ? entry.originalSource : '(data and pictures)' };
    });
}

const entryOf = (source: string) =>
  /.*node_modules\/((@[^/]+\/)?[^/]+)/.exec(source)?.[1] ?? /src\/(screen\/)?[^/]+/.exec(source)?.[0] ?? source;

function print(title: string, weights: [string, number][]) {
  const lines = weights.sort((a, b) => b[1] - a[1]).map(([name, weight]) => `${weight.toFixed(1).padStart(8)}  ${name}`);
  console.log(['', title, ...lines.slice(0, 30)].join('\n'));
}

async function weigh() {
  await buildWeb('mapped');
  const page = readFileSync(`${folder}/index.html`, 'utf8');
  const all = readdirSync(bundles).filter((name) => name.endsWith('.js'));
  const first = all.filter((name) => page.includes(name));
  const weightOf = (bundle: string) => kilobytes(readFileSync(`${bundles}/${bundle}`, 'utf8'));

  const codes = new Map<string, string>();
  for (const { code, source } of first.flatMap(modulesOf)) {
    if (inside && entryOf(source) !== inside) continue;
    const name = inside ? source : entryOf(source);
    codes.set(name, (codes.get(name) ?? '') + code);
  }
  const total = first.reduce((sum, bundle) => sum + weightOf(bundle), 0);
  print(
    `Every start loads ${total.toFixed(0)} KB, gzipped. In it, each gzipped alone:`,
    [...codes].map(([name, code]) => [name, kilobytes(code)]),
  );
  if (inside) return;
  print(
    'Loaded when needed:',
    all.filter((name) => !first.includes(name)).map((name) => [name.replace(/-\w{32}\.js$/, ''), weightOf(name)]),
  );
}

void weigh();
