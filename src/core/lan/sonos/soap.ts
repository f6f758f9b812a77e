// UPnP control requests to a Sonos player.
import { lanRequest, type LanDevice } from '../lanRequest';
import { parseXMLString, type XmlNode, type XmlTree } from '../xml';

const paths = {
  AVTransport: '/MediaRenderer/AVTransport/Control',
  RenderingControl: '/MediaRenderer/RenderingControl/Control',
  ContentDirectory: '/MediaServer/ContentDirectory/Control',
};

const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', "'": '&apos;', '"': '&quot;' };

export const escapeXml = (text: string) => text.replace(/[&<>'"]/g, (sign) => entities[sign] ?? sign);

type Found = XmlTree[string];

export const child = (node: Found, name: string) => (typeof node === 'object' && !Array.isArray(node) ? node[name] : undefined);

export const children = (node: Found, name: string): XmlNode[] => [child(node, name) ?? []].flat();

/** The text of the first child of that name, or an empty text. */
export function textOf(node: Found, name: string) {
  const [first] = children(node, name);
  const content = typeof first === 'string' ? first : child(first, '_');
  return typeof content === 'string' ? content : '';
}

export function parseXml(xml: string) {
  let parsed: XmlTree | undefined;
  parseXMLString(xml, (_, tree) => (parsed = tree));
  return parsed;
}

/** A value is escaped unless it says that it already is. */
export type Arguments = Record<string, string | number | { escaped: string }>;

/** Resolves to the action's response element, or to undefined if the player did not confirm. Never rejects. */
export async function soap(player: LanDevice, service: keyof typeof paths, action: string, args: Arguments, timeout = 3000) {
  const values = Object.entries(args).map(([name, value]) => ({
    name,
    text: typeof value === 'object' ? value.escaped : escapeXml(String(value)),
  }));
  // An escaped text can come from the service, and must not be able to change the command.
  if (values.some(({ text }) => text.includes('<'))) return undefined;
  const urn = `urn:schemas-upnp-org:service:${service}:1`;
  const body =
    '<s:Envelope xmlns:s="http://schemas.xmlsoap.org/soap/envelope/" s:encodingStyle="http://schemas.xmlsoap.org/soap/encoding/">' +
    `<s:Body><u:${action} xmlns:u="${urn}">${values.map(({ name, text }) => `<${name}>${text}</${name}>`).join('')}</u:${action}></s:Body>` +
    '</s:Envelope>';
  const headers = { SOAPAction: `${urn}#${action}`, 'Content-type': 'text/xml; charset=utf8' };
  const reply = await lanRequest(player, paths[service], { body, headers, timeout, directOnly: true, silent: true });
  return reply.ok ? child(child(child(parseXml(reply.text), 's:Envelope'), 's:Body'), `u:${action}Response`) : undefined;
}
