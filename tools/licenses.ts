import { readdirSync, readFileSync } from 'node:fs';

type Manifest = {
  name: string;
  version: string;
  license?: string;
  author?: string | { name: string };
  repository?: string | { url: string };
};

/** A package's licences and notices. If it brings none, what it says of itself: the licence's name, who made it, and where it is from. */
function licenseOf(folder: string) {
  const { name, version, license, author, repository } = JSON.parse(readFileSync(`${folder}/package.json`, 'utf8')) as Manifest;
  const texts = readdirSync(folder, { withFileTypes: true })
    .filter((entry) => entry.isFile() && /^(licen[cs]e|copying|notice)/i.test(entry.name))
    .map((entry) => readFileSync(`${folder}/${entry.name}`, 'utf8').replaceAll('\r', '').trim());
  if (texts.length === 0) {
    if (!license) throw new Error(`${name} doesn't say under which licence it may be passed on.`);
    const maker = typeof author === 'object' ? author.name : author;
    const source = typeof repository === 'object' ? repository.url : repository;
    texts.push([`Licence: ${license}`, maker && `By ${maker}`, source].filter(Boolean).join('\n'));
  }
  return [`${'='.repeat(80)}\n${name} ${version}`, ...texts, ''].join('\n\n');
}

/** The licences of the packages that these files come from. */
export function licensesOf(files: readonly string[]) {
  const folders = new Set(files.flatMap((file) => /^.*node_modules\/(@[^/]+\/)?[^/]+/.exec(file)?.[0] ?? []));
  // One version may be installed in several places.
  const licenses = new Set([...folders].map(licenseOf));
  return [...licenses].sort().join('');
}
