import { readdirSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { describe, expect, test } from 'vitest';
import { modeConfig, windSpeedConfig } from '#/device/climateModes';

const read = (...path: string[]) => readFileSync(join(import.meta.dirname, ...path), 'utf8');

/** From the lines: parsing the file would hide a key that stands twice, and move keys that are numbers. */
const rowsOf = (file: string) =>
  read(file)
    .split('\n')
    .filter((line) => line.includes('"'))
    .flatMap((line) => Object.entries(JSON.parse(`{${line.replace(/,$/, '')}}`) as Record<string, string>));

const english = new Map(rowsOf('en.json'));
const files = readdirSync(import.meta.dirname).filter((name) => name.endsWith('.json'));
const placeholders = (text = '') => (text.match(/\{\{.*?\}\}/g) ?? []).sort().join();

/** These keys stand in other places in some files. */
const wandering = ['add_card', 'home_share_config', 'home_default_config', 'device_quick_config', 'color_temp_light'];
const order = [...english.keys()].filter((key) => !wandering.includes(key));

test('the English keys are sorted up to the later additions, and the closing run is untouched', () => {
  const sorted = order.slice(0, order.indexOf(' 前')).filter((key) => key !== 'add_security');
  expect(sorted).toEqual([...sorted].sort());
  expect(order.slice(order.indexOf('import_home_quick_configuration'))).toHaveLength(53);
});

describe.each(files)('%s', (file) => {
  const rows = rowsOf(file);
  const keys = rows.map(([key]) => key);

  test('holds the English keys, once each and in their order', () => {
    expect(keys.filter((key) => !wandering.includes(key))).toEqual(order);
    expect(keys.filter((key) => wandering.includes(key)).sort()).toEqual([...wandering].sort());
  });

  test('holds texts of one line with the English placeholders', () => {
    expect(rows.filter(([key, text]) => !text || text.includes('\n') || placeholders(text) !== placeholders(english.get(key)))).toEqual([]);
  });

  test('tells the modes of an air conditioner apart, and its speeds', () => {
    const table = new Map(rows);
    const alike = [modeConfig, windSpeedConfig].flatMap((choices) => {
      const names = Object.values(choices).map(({ text }) => table.get(text));
      return names.filter((name, place) => names.indexOf(name) < place);
    });
    expect(alike).toEqual([]);
  });
});

// Types find most of these, but not behind a cast.
test('every key that the code names has a text', () => {
  const sources = readdirSync(join(import.meta.dirname, '..'), { recursive: true, encoding: 'utf8' }).filter((name) =>
    /(?<!\.test)\.tsx?$/.test(name),
  );
  const named = sources.flatMap((name) =>
    [...read('..', name).matchAll(/\b(?:t|textNow|app\.text)\(\s*'([^']+)'|'([^']+)' as TextKey/g)].map(([, called, cast]) => ({
      name,
      key: called ?? cast ?? '',
    })),
  );
  expect(named.length).toBeGreaterThan(0);
  expect(named.filter(({ key }) => !english.has(key))).toEqual([]);
});

test('iOS knows every language and has a reason for each permission in it, and no quote ends one early', () => {
  const configure = createRequire(import.meta.url)('../../app.config.js') as (given: { config: object }) => {
    locales: Record<string, { ios: Record<string, string | undefined> }>;
  };
  const { locales } = configure({ config: { name: 'Velquarin' } });
  expect(Object.keys(locales)).toHaveLength(files.length);
  const reasons = Object.values(locales).flatMap(({ ios }) => Object.values(ios));
  expect(reasons.filter((reason) => !reason || reason.includes('"'))).toEqual([]);
});
