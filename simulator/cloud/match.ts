import { operations, type OperationName } from '#/service';
import { fieldsOf, type Row } from '#/service/row';
import { text } from './handler';

/** One way to reach a row. A row with `paths` has one for each `kind`. */
export type Route = { name: OperationName; row: Row; kind?: string; path: string; pattern?: RegExp };

type Values = Record<string, unknown>;

const routes = (Object.entries(operations) as [OperationName, Row][]).flatMap(([name, row]): Route[] => {
  if (row.paths) return Object.entries(row.paths).map(([kind, path]) => ({ name, row, kind, path }));
  const pattern = row.path.includes('{') ? new RegExp(`^${row.path.replace(/\{(\w+)\}/g, '(?<$1>[\\w-]+)')}$`) : undefined;
  return [{ name, row, path: row.path, pattern }];
});

/**
 * The rows that a request may mean, the likeliest first: a path spelled out before one with a variable segment,
 * a row whose fixed values were sent before a row without any, and last a row whose fixed values are missing.
 */
export function routesOf(method: string, path: string, sent: Values) {
  const rank = ({ row, pattern }: Route) => {
    if (pattern) return 3;
    if (!row.fixed) return 1;
    return Object.entries(row.fixed).every(([name, value]) => text(sent[name]) === String(value)) ? 0 : 2;
  };
  return routes
    .filter((route) => (route.pattern?.test(path) ?? route.path === path) && method === (route.row.method === 'GET' ? 'GET' : 'POST'))
    .sort((one, other) => rank(one) - rank(other));
}

/** The fields of a row, each taken from where the row says that it travels. */
export function receive({ row, kind, pattern }: Route, path: string, query: Values, body: unknown) {
  const places = { path: pattern?.exec(path)?.groups ?? {}, query, sent: row.method === 'GET' ? query : (Object(body) as Values) };
  const fields: Values = { kind, body };
  for (const { name, place, joined } of fieldsOf(row)) {
    const value = places[place][name];
    const asText = [value].flat().map(text).join(',');
    if (joined) fields[name] = asText.split(',').filter(Boolean);
    else fields[name] = row.method === 'json' && place === 'sent' ? value : asText;
  }
  return fields;
}
