import { useBusValue } from '#/core/events/useBusValue';
import en from './en.json';

export type TextKey = keyof typeof en;
type Table = Partial<Record<string, string>>;

/** Each language is a file of its own, loaded when it is chosen. */
const tables = {
  en: async () => ({ default: en }),
  zh: () => import('./zh.json'),
  'zh-TW': () => import('./zh-TW.json'),
  cs: () => import('./cs.json'),
  de: () => import('./de.json'),
  es: () => import('./es.json'),
  fil: () => import('./fil.json'),
  fr: () => import('./fr.json'),
  id: () => import('./id.json'),
  it: () => import('./it.json'),
  km: () => import('./km.json'),
  lo: () => import('./lo.json'),
  ms: () => import('./ms.json'),
  my: () => import('./my.json'),
  pl: () => import('./pl.json'),
  sl: () => import('./sl.json'),
  th: () => import('./th.json'),
  vi: () => import('./vi.json'),
} satisfies Record<string, () => Promise<{ default: Table }>>;

export type Language = keyof typeof tables;

/** Keys also come with data: one may be missing, or be called "constructor". */
const look = (table: Table, key: string) => (Object.hasOwn(table, key) ? table[key] : undefined);

type Values = Record<string, string | number>;

/** Some translations have the blank beside a value, and for others the value brings it. Where both do, one stays. */
const fill = (text: string, values: Values = {}) =>
  text.replace(/( ?)\{\{(\w+)\}\}(?=( ?))/g, (_, before: string, name: string, after: string) => {
    const value = String(values[name] ?? '');
    return before + value.slice(before && value.startsWith(' ') ? 1 : 0, after && value.endsWith(' ') ? -1 : undefined);
  });

const createText = (table: Table) => (key: TextKey, values?: Values) => fill(look(table, key) ?? look(en, key) ?? key, values);

const isLanguage = (code: string): code is Language => Object.hasOwn(tables, code);

/** The table that answers for a code: its own, else that of its language part, else English. */
function tableOf(code: string): Language {
  if (code === 'zh-HK' || code === 'zh-MO') return 'zh-TW';
  return [code, code.replace(/-.*/, '')].find(isLanguage) ?? 'en';
}

let current = { code: 'en', language: 'en' as Language, text: createText(en) };
let lastAsked = 0;

/** For `language.ts`. Gives false when a later call has overtaken it, and rejects when a table can't be loaded. */
export async function switchTexts(code: string) {
  const asked = ++lastAsked;
  const language = tableOf(code);
  const [own, kin] = await Promise.all([tables[language](), language === 'zh-TW' ? tables.zh() : undefined]);
  if (asked !== lastAsked) return false;
  current = { code, language, text: createText(kin ? { ...kin.default, ...own.default } : own.default) };
  return true;
}

/** The code that the service is told. It may have a region ("de-AT") and need not have a table. */
export const getCurrentLanguage = () => current.code;

/** The language that the texts are in. */
export const useLanguage = () => useBusValue(['language_changed'], () => current.language);

export const useText = () => useBusValue(['language_changed'], () => current.text);

/** For use outside components: one that calls this keeps its first language. */
export const textNow: typeof current.text = (key, values) => current.text(key, values);
