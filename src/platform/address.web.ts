import type { Address } from './address';

export const ROOT = '/phone/';

function read(): Address | undefined {
  const name = location.pathname.slice(ROOT.length).replace(/\/$/, '');
  const query = [...new URLSearchParams(location.search)];
  return name ? { name, params: query.length > 0 ? Object.fromEntries(query) : undefined } : undefined;
}

/** The route that the address named when the page was loaded. */
export const startAddress = read();

export function showAddress(name: string, params: Record<string, string | number>) {
  const query = new URLSearchParams(Object.entries(params).map(([key, value]) => [key, String(value)])).toString();
  const address = `${ROOT}${name}${query && `?${query}`}`;
  if (address !== location.pathname + location.search) history.replaceState(history.state, '', address);
}
