import type { Address } from './address';

export const ROOT = '/phone/';

function read(): Address | undefined {
  const name = location.pathname.slice(ROOT.length).replace(/\/$/, '');
  if (!name) return undefined;
  const query = [...new URLSearchParams(location.search)];
  return { name, params: history.state?.params ?? (query.length > 0 ? Object.fromEntries(query) : undefined) };
}

/** The route that the address named when the page was loaded. */
export const startAddress = read();

/** The address shows only what is no secret. A reload gets all parameters back, because the browser keeps them beside it. */
export function showAddress({ name, params }: Address, shown: Record<string, string | number>) {
  const query = new URLSearchParams(Object.entries(shown).map(([key, value]) => [key, String(value)])).toString();
  const plain = params && JSON.parse(JSON.stringify(params));
  history.replaceState({ ...history.state, params: plain }, '', `${ROOT}${name}${query && `?${query}`}`);
}
