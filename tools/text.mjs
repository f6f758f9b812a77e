// Adds, changes or removes texts in all tables. `src/locales/README.md` shows how.
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';

const folder = new URL('../src/locales/', import.meta.url);
const NEW_KEYS_BEFORE = 'import_home_quick_configuration';

const fileOf = (language) => new URL(`${language}.json`, folder);
const languages = readdirSync(folder).flatMap((name) => /^(.+)\.json$/.exec(name)?.[1] ?? []);

// Line by line: an object would move keys that are whole numbers to the front.
const rowsOf = (language) =>
  readFileSync(fileOf(language), 'utf8')
    .split('\n')
    .filter((line) => line.includes('"'))
    .flatMap((line) => Object.entries(JSON.parse(`{${line.replace(/,\s*$/, '')}}`)));

const tables = new Map(languages.map((language) => [language, rowsOf(language)]));
const textOf = (language, key) => tables.get(language).find(([known]) => known === key)?.[1];
const placeholders = (text) => (text.match(/\{\{\w+\}\}/g) ?? []).sort().join();

function faultsOf(key, texts) {
  if (texts === null) return textOf('en', key) === undefined ? [`${key}: no such key`] : [];
  const faults = Object.keys(texts).flatMap((language) => (tables.has(language) ? [] : `${key}: no table "${language}"`));
  const english = texts.en ?? textOf('en', key) ?? '';
  for (const language of languages) {
    const text = texts[language] ?? textOf(language, key);
    if (typeof text !== 'string' || !text || text.includes('\n')) faults.push(`${key}: ${language} needs a text of one line`);
    else if (placeholders(text) !== placeholders(english)) faults.push(`${key}: ${language} has other placeholders than en`);
  }
  return faults;
}

const changes = Object.entries(JSON.parse(readFileSync(process.argv[2] ?? 0, 'utf8')));
const faults = changes.flatMap(([key, texts]) => faultsOf(key, texts));
if (faults.length > 0) {
  console.error(`${faults.join('\n')}\nNothing was changed.`);
  process.exit(1);
}

for (const [language, rows] of tables) {
  const placeOf = (key) => rows.findIndex(([known]) => known === key);
  for (const [key, texts] of changes) {
    if (texts === null) rows.splice(placeOf(key), placeOf(key) < 0 ? 0 : 1);
    else if (placeOf(key) < 0) rows.splice(placeOf(NEW_KEYS_BEFORE), 0, [key, texts[language]]);
    else if (texts[language]) rows[placeOf(key)] = [key, texts[language]];
  }
  const lines = rows.map(([key, text]) => ` ${JSON.stringify(key)}: ${JSON.stringify(text)}`);
  writeFileSync(fileOf(language), `{\n${lines.join(',\n')}\n}\n`);
}
