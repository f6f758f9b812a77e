import { execFileSync } from 'node:child_process';
import { existsSync, mkdirSync, renameSync, rmSync } from 'node:fs';
import { exportApp, forWeb } from './expo';
import { buildIfChanged } from './sources';

const webSources = ['public/index.html', 'tools/chunks'];

/** They take 7 % off the start, but make every export as slow as a first one. */
const treeShaking = { EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1', EXPO_UNSTABLE_TREE_SHAKING: '1' };

/** The browser builds: `everyday` for starting and walking, `release` for shipping and measuring. */
export const webFolders = { everyday: 'dist/everyday', release: 'dist/web' };

/** Where a build says which modules each of its files holds. */
export const contentsOf = (folder: string) => `${folder}.contents.json`;

export const layOutPictures = () => void execFileSync(process.execPath, ['tools/pictures.mjs']);

/** Builds the browser app unless its sources are those of the last build, and gives its folder. */
export async function buildWeb(kind: keyof typeof webFolders = 'everyday') {
  const folder = webFolders[kind];
  layOutPictures();
  await buildIfChanged('the browser app', folder, webSources, async () => {
    mkdirSync('dist', { recursive: true });
    // Made aside, so that a home which is running serves the old build until the new one is whole.
    const draft = `${folder}.${process.pid}`;
    const env = { ...forWeb, WEB_CHUNKS: contentsOf(folder) };
    if (kind === 'release') await exportApp(['web'], draft, { ...env, ...treeShaking });
    // After a first build few modules are left to compile, and starting more workers takes longer than they do.
    else await exportApp(['web'], draft, env, existsSync(folder) ? ['--max-workers', '2'] : []);
    rmSync(folder, { recursive: true, force: true });
    renameSync(draft, folder);
  });
  return folder;
}
