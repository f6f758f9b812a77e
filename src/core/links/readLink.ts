/** A repeated key has a list of values. */
export type LinkQuery = Record<string, string | string[]>;

export type LinkTarget = { path: string; query: LinkQuery };

export const firstValue = (value: string | string[] | undefined) => [value].flat()[0];

function readQuery(search = ''): LinkQuery {
  const values = new Map<string, string | string[]>();
  for (const pair of search.split('&').filter(Boolean)) {
    const [name = '', ...rest] = pair.split('=').map(decode);
    const known = values.get(name);
    const value = rest.join('=');
    values.set(name, known === undefined ? value : [known, value].flat());
  }
  return Object.fromEntries(values);
}

/** A malformed escape stays as it is. */
function decode(text: string) {
  const spaced = text.replaceAll('+', ' ');
  try {
    return decodeURIComponent(spaced);
  } catch {
    return spaced;
  }
}

/** The link of a push notification has a fixed path, and carries its target in the parameter `page`. */
function readPushLink(link: string, appId: string): LinkTarget | undefined {
  const [address = '', ...search] = link.split('?');
  if (!address.toLowerCase().startsWith(`zqvhomep://${appId.toLowerCase()}.push/main`)) return undefined;
  const { page, ...query } = readQuery(search.join('?'));
  const target = firstValue(page);
  if (!target) return undefined;
  const [path = '', ownSearch] = target.split('?');
  return { path, query: { ...readQuery(ownSearch), ...query } };
}

/**
 * The path and query of a link, whatever its scheme. Undefined for a text without "//". A second "//" ends it, so an address in the query
 * has to be encoded.
 */
export function readLink(link: string, appId: string): LinkTarget | undefined {
  const [path, search] = link.split('//')[1]?.split('?') ?? [];
  return readPushLink(link, appId) ?? (path === undefined ? undefined : { path, query: readQuery(search) });
}
