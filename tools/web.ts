import { execFileSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, renameSync, rmSync } from 'node:fs';
import { exportApp, forWeb } from './expo';
import { buildIfChanged } from './sources';

const webSources = ['public/index.html', 'tools/chunks'];

/** They take 7 % off the start, but make every export as slow as a first one. */
const treeShaking = { EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1', EXPO_UNSTABLE_TREE_SHAKING: '1' };

/** The browser builds: `everyday` for `npm start` and the end-to-end tests, `release` for shipping and measuring. */
export const webFolders = { everyday: 'dist/everyday', release: 'dist/web' };
type Kind = keyof typeof webFolders;

const contentsFileOf = (kind: Kind) => `${webFolders[kind]}.contents.json`;

/** Code by the path of its source. */
type Modules = Record<string, string>;

/** What the files of the last build hold: those that every start loads, and those that lazy modules bring. */
export const contentsOf = (kind: Kind) =>
  JSON.parse(readFileSync(contentsFileOf(kind), 'utf8')) as { start: Modules; lazy: { users: string[]; modules: Modules }[] };

export const layOutPictures = () => void execFileSync(process.execPath, ['tools/pictures.mjs']);

/** Builds the browser app unless its sources are those of the last build, and gives its folder. */
export async function buildWeb(kind: Kind = 'everyday') {
  const folder = webFolders[kind];
  layOutPictures();
  await buildIfChanged('the browser app', folder, webSources, async () => {
    mkdirSync('dist', { recursive: true });
    // Made aside, so that a home which is running serves the old build until the new one is whole.
    const draft = `${folder}.${process.pid}`;
    const env = { ...forWeb, WEB_CHUNKS: contentsFileOf(kind) };
    if (kind === 'release') await exportApp(['web'], draft, { ...env, ...treeShaking });
    // After a first build few modules are left to compile, and starting more workers takes longer than they do.
    else await exportApp(['web'], draft, env, existsSync(folder) ? ['--max-workers', '2'] : []);
    rmSync(folder, { recursive: true, force: true });
    renameSync(draft, folder);
  });
  return folder;
}
