// Gives an answer the form that its type declares. Loaded with the first answer that needs it, because the first screen doesn't.
import { answers } from '#/service/answers';
import { readUnit } from '../home/readPages';
import { readCategory, readDevice, readRoom, readScene } from '../home/readRecords';
import { asText } from './http';
import { flag, isObject, number, type Reader } from './readers';

/**
 * `read` returns undefined for what is missing or can't be converted, and `stand` gives what then stands in where the type requires it.
 * Both throw if that leaves no sensible answer. `alone` is set when nothing at all came.
 */
type Form = { read: Reader<unknown>; stand: (alone: boolean) => unknown };

function malformed(fault: string): never {
  throw new Error(fault);
}

const storedRecord = (read: Reader<unknown>): Form => ({ read, stand: () => malformed('the record is missing') });

const forms = new Map<string, Form>([
  ['any', { read: (value) => value ?? undefined, stand: () => undefined }],
  [
    'text',
    { read: (value) => (value == null ? undefined : asText(value)), stand: (alone) => (alone ? malformed('the text is missing') : '') },
  ],
  // Nothing stands in for a missing number: a missing hour is not midnight. So the numbers of records are optional.
  [
    'number',
    { read: (value) => number(typeof value === 'boolean' ? Number(value) : value), stand: () => malformed('the number is missing') },
  ],
  ['flag', { read: flag, stand: () => false }],
  ['DeviceRecord', storedRecord(readDevice)],
  ['SceneRecord', storedRecord(readScene)],
  ['RoomRecord', storedRecord(readRoom)],
  ['CategoryRecord', storedRecord(readCategory)],
  ['MainPageUnit', storedRecord(readUnit)],
]);

const listOf = ({ read }: Form): Form => ({
  read(value) {
    if (value == null) return undefined;
    if (!Array.isArray(value)) return malformed('no list');
    // A null is a gap in a series of numbers.
    return value.map((row: unknown) => (row === null ? row : read(row))).filter((row) => row !== undefined);
  },
  stand: () => [],
});

const tableOf = ({ read }: Form): Form => ({
  read(value) {
    if (value == null) return undefined;
    if (!isObject(value)) return malformed('no table');
    const rows = Object.entries(value).map(([key, row]) => [key, read(row)] as const);
    return Object.fromEntries(rows.filter(([, row]) => row !== undefined));
  },
  stand: () => ({}),
});

/** Keeps the fields that it doesn't know, because forms go back whole. */
function recordOf(notation: string): Form {
  const fields = fieldsIn(notation).map((field) => {
    const [, name = '', mark, form = 'text'] = /^([^?:]+)(\??):?(.+)?$/.exec(field) ?? [];
    return { name, isRequired: !mark, form };
  });
  return {
    read(value) {
      if (value == null) return undefined;
      if (!isObject(value)) return malformed('no record');
      const record = { ...value };
      for (const { name, isRequired, form } of fields) {
        const { read, stand } = formOf(form);
        if (isRequired || name in record) record[name] = within(name, () => read(value[name]) ?? (isRequired ? stand(false) : undefined));
      }
      return record;
    },
    stand: () =>
      Object.fromEntries(
        fields.flatMap(({ name, isRequired, form }) => (isRequired ? [[name, within(name, () => formOf(form).stand(true))]] : [])),
      ),
  };
}

/** Names the field in an error's message. */
function within<T>(name: string, work: () => T) {
  try {
    return work();
  } catch (error) {
    throw new Error(`${name}: ${(error as Error).message}`);
  }
}

/** The fields between the braces of a record. One that is a record itself has spaces, too. */
function fieldsIn(notation: string) {
  const fields: string[] = [];
  let depth = 0;
  for (const word of notation.slice(1, -1).split(' ')) {
    fields.push(depth ? `${fields.pop()} ${word}` : word);
    depth += word.split('{').length - word.split('}').length;
  }
  return fields.filter(Boolean);
}

/**
 * Reads the notation of `service/answers.ts`: `text`, `number`, `flag`, `any` or the name of a type; `X[]` is a list, `X{}` a table,
 * `X~` an X or a plain value, and `{name id?:number}` a record. Its fields are texts unless marked, and `?` is on what may be missing.
 */
function parse(notation: string): Form {
  const inner = notation.slice(0, -1);
  const end = notation.slice(-1);
  if (end === '?') return formOf(inner);
  if (end === '~') return { ...formOf(inner), read: (value) => (typeof value === 'object' ? formOf(inner).read(value) : value) };
  if (end === ']') return listOf(formOf(notation.slice(0, -2)));
  if (/.{}$/.test(notation)) return tableOf(formOf(notation.slice(0, -2)));
  return end === '}' ? recordOf(notation) : formOf(notations.get(notation) ?? 'any');
}

function formOf(notation: string): Form {
  const form = forms.get(notation) ?? parse(notation);
  forms.set(notation, form);
  return form;
}

const notations = new Map(answers.split('\n').map((line) => line.split(/ (.*)/) as [string, string]));

/**
 * Converts what came for a type, or for the answer of a path, to what its declaration says. Throws if it can't.
 * Where nothing came, an empty list or record stands in, unless the type has a text or number that must be there.
 */
export function toDeclaredType(name: string, value: unknown): unknown {
  const notation = notations.get(name) ?? 'any';
  return formOf(notation).read(value) ?? (notation.endsWith('?') ? undefined : formOf(notation).stand(true));
}
