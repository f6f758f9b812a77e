// LAN addresses come from discovery responses and device properties, which anyone on the network can forge.

/** No leading zeros: some resolvers read them as octal. */
const isIPv4 = (text: string) => {
  const parts = text.split('.');
  return parts.length === 4 && parts.every((part) => /^(0|[1-9]\d{0,2})$/.test(part) && Number(part) <= 255);
};

/** A private or link-local IPv4 address. */
export const isHomeAddress = (text: string) => isIPv4(text) && /^(10|192\.168|169\.254|172\.(1[6-9]|2\d|3[01]))\./.test(text);

function isIPv6(text: string) {
  const halves = text.split('::');
  const groups = halves.flatMap((half) => (half ? half.split(':') : []));
  const isWhole = halves.length === 1 ? groups.length === 8 : halves.length === 2 && groups.length < 8;
  return isWhole && groups.every((group) => /^[\da-f]{1,4}$/i.test(group));
}

/** A URL parser would treat a host name that ends in a number as an IP address. */
const isHostName = (text: string) =>
  text.length <= 253 &&
  text.split('.').every((label) => /^[a-z\d]([a-z\d-]{0,61}[a-z\d])?$/i.test(label)) &&
  !/(^|\.)(\d+|0x[\da-f]*)$/i.test(text);

/** Returns "host:port" for an `http://` or `ws://` URL. Undefined unless the host is an IP address or a plain name and the port is valid. */
export function lanAddress(hostName: unknown, port: unknown) {
  const digits = typeof port === 'number' || typeof port === 'string' ? String(port) : '';
  if (typeof hostName !== 'string' || !/^[1-9]\d*$/.test(digits) || Number(digits) > 65_535) return undefined;
  if (isIPv4(hostName) || isHostName(hostName)) return `${hostName}:${digits}`;
  const bare = hostName.replace(/^\[(.*)\]$/, '$1');
  return isIPv6(bare) ? `[${bare}]:${digits}` : undefined;
}

/** Also the range of some carriers' routers, and the phone's own machine, where a simulated home may run. */
const isNearbyIPv4 = (text: string) => isHomeAddress(text) || /^(127|100\.(6[4-9]|[7-9]\d|1[01]\d|12[0-7]))\./.test(text);

/** Names that only a home network knows, and local IPv6 addresses. */
const LOCAL_NAME = /^([^.:]+|.+\.local|\[?(::1|f[cd][\da-f]{2}:.*|fe[89ab][\da-f]:.*)\]?)$/i;

/** Whether a search of the home network can have found this host. In a few networks all have public addresses: the phone's `own` is compared. */
export function isNearby(hostName: string, own: string | null | undefined) {
  if (!isIPv4(hostName)) return LOCAL_NAME.test(hostName);
  return isNearbyIPv4(hostName) || (!!own && hostName.startsWith(own.replace(/\d+$/, '')));
}

/** The URL of a request to a device. Only IPv4 addresses of a home network are allowed, because the service's relay fetches the URL too. */
export function lanUrl(ip: unknown, port: unknown, path: string) {
  const address = typeof ip === 'string' && isHomeAddress(ip) && path.startsWith('/') && lanAddress(ip, port);
  return address ? `http://${address}${path}` : undefined;
}
