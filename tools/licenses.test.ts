import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { expect, onTestFinished, test } from 'vitest';
import { licensesOf } from './licenses';

test('each package has its licences and notices, or what it says of itself; one that says nothing ends the build', () => {
  const project = mkdtempSync(`${tmpdir()}/licensed-`);
  onTestFinished(() => rmSync(project, { recursive: true }));
  const add = (path: string, manifest: object, texts: Record<string, string> = {}) => {
    const folder = `${project}/node_modules/${path}`;
    mkdirSync(`${folder}/licenses`, { recursive: true });
    for (const [file, text] of Object.entries({ 'package.json': JSON.stringify(manifest), ...texts }))
      writeFileSync(`${folder}/${file}`, text);
    return `${folder}/lib/index.js`;
  };
  const files = [
    add('lamp', { name: 'lamp', version: '2.0.0' }, { 'LICENCE.md': 'Lamp for all', NOTICE: 'Made of glass' }),
    add('@home/sofa', { name: '@home/sofa', version: '1.0.0', license: 'MIT', author: { name: 'Ada' } }),
    add('@home/sofa/node_modules/lamp', { name: 'lamp', version: '1.0.0' }, { license: 'Lamp for some' }),
    `${project}/src/index.ts`,
  ];
  const entries = licensesOf(files).split(/^=+\n/m).slice(1);
  expect(entries.map((entry) => entry.trim().split(/\n+/))).toEqual([
    ['@home/sofa 1.0.0', 'Licence: MIT', 'By Ada'],
    ['lamp 1.0.0', 'Lamp for some'],
    ['lamp 2.0.0', 'Lamp for all', 'Made of glass'],
  ]);
  expect(() => licensesOf([add('riddle', { name: 'riddle', version: '1.0.0' })])).toThrow('riddle');
});
