// Addresses on the home network come from discovery answers and device properties, which anybody there can forge.

/** No leading zeros: some resolvers read them as octal. */
const isIPv4 = (text: string) => {
  const parts = text.split('.');
  return parts.length === 4 && parts.every((part) => /^(0|[1-9]\d{0,2})$/.test(part) && Number(part) <= 255);
};

function isIPv6(text: string) {
  const halves = text.split('::');
  const groups = halves.flatMap((half) => (half ? half.split(':') : []));
  const isWhole = halves.length === 1 ? groups.length === 8 : halves.length === 2 && groups.length < 8;
  return isWhole && groups.every((group) => /^[\da-f]{1,4}$/i.test(group));
}

/** A name that ends in a number would be read as an address in disguise. */
const isHostName = (text: string) =>
  text.length <= 253 &&
  text.split('.').every((label) => /^[a-z\d]([a-z\d-]{0,61}[a-z\d])?$/i.test(label)) &&
  !/(^|\.)(\d+|0x[\da-f]*)$/i.test(text);

/** "host:port" to put behind `http://` or `ws://`. Nothing unless it is an IP address or a plain host name, with a real port. */
export function lanAddress(hostName: unknown, port: unknown) {
  const digits = typeof port === 'number' || typeof port === 'string' ? String(port) : '';
  if (typeof hostName !== 'string' || !/^[1-9]\d*$/.test(digits) || Number(digits) > 65_535) return undefined;
  if (isIPv4(hostName) || isHostName(hostName)) return `${hostName}:${digits}`;
  const bare = hostName.replace(/^\[(.*)\]$/, '$1');
  return isIPv6(bare) ? `[${bare}]:${digits}` : undefined;
}

/** For a request to a device. Only a plain IPv4 address will do, because the service's relay fetches it too. */
export function lanUrl(ip: unknown, port: unknown, path: string) {
  const address = typeof ip === 'string' && isIPv4(ip) && path.startsWith('/') && lanAddress(ip, port);
  return address ? `http://${address}${path}` : undefined;
}
