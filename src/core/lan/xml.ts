/** A text-only element is a string. Any other is an object with its children by name, its attributes as `$` and its text as `_`. */
export type XmlNode = string | XmlTree;
export type XmlTree = { [name: string]: XmlNode | XmlNode[] | undefined };

type Open = { name: string; text: string; members: Map<string, XmlNode | XmlNode[]> };

const name = String.raw`[^\s<>/=!?"']+`;
const attribute = String.raw`\s+(${name})\s*=\s*(?:"([^"<]*)"|'([^'<]*)')`;
// A DOCTYPE is allowed, but entity definitions are not: they could expand without limit.
const skipped = String.raw`<\?[^]*?\?>|<!--[^]*?-->|<!DOCTYPE[^>[]*>`;
const token = String.raw`([^<]+)|<!\[CDATA\[([^]*?)\]\]>|</(${name})\s*>|<(${name})((?:${attribute})*)\s*/?>|${skipped}`;

const entities: Record<string, string> = { lt: '<', gt: '>', amp: '&', quot: '"', apos: "'" };

const unescaped = (text: string) =>
  text.replace(
    /&(lt|gt|amp|quot|apos|#\d+|#x[\da-fA-F]+);/g,
    (_, code: string) => entities[code] ?? String.fromCodePoint(Number(`0${code.slice(1)}`)),
  );

function opened(tag: string, attributes = ''): Open {
  const pairs = [...attributes.matchAll(new RegExp(attribute, 'g'))].map(
    ([, key, one, other]) => [key!, unescaped(one ?? other!)] as const,
  );
  return { name: tag, text: '', members: new Map(pairs.length > 0 ? [['$', Object.fromEntries(pairs)]] : []) };
}

function adopt({ members: siblings }: Open, { name: tag, text, members }: Open) {
  const node = members.size === 0 ? text : { ...Object.fromEntries(members), ...(text.trim() && { _: text }) };
  const known = siblings.get(tag);
  if (Array.isArray(known)) known.push(node);
  else siblings.set(tag, known === undefined ? node : [known, node]);
}

function readTree(xml: string): XmlTree {
  const tokens = new RegExp(token, 'y');
  const top = opened('');
  const path = [top];
  while (tokens.lastIndex < xml.length) {
    const [whole, text, literal, end, start, attributes] = tokens.exec(xml) ?? [];
    const inner = path.at(-1)!;
    if (!whole || (end && end !== inner.name)) throw new Error('Broken XML');
    if (text || literal) inner.text += literal ?? unescaped(text!);
    else if (end) adopt(path.at(-2)!, path.pop()!);
    else if (start && whole.endsWith('/>')) adopt(inner, opened(start, attributes));
    else if (start) path.push(opened(start, attributes));
  }
  if (path.length > 1 || top.text.trim() || [...top.members.values()].flat().length !== 1) throw new Error('Broken XML');
  return Object.fromEntries(top.members);
}

/** Calls back synchronously, with either an error or the root element under its name. */
export function parseXMLString(xml: string, callback: (error: Error | null, tree?: XmlTree) => void) {
  let tree: XmlTree;
  try {
    tree = readTree(xml);
  } catch (error) {
    return callback(error as Error);
  }
  callback(null, tree);
}
