import { counted, FIRST, fixed } from './font/names';

export type GlyphName = keyof typeof fixed | (typeof counted)[number];

const codes = new Map<unknown, number>([...Object.entries(fixed), ...counted.map((name, index) => [name, FIRST + index] as const)]);

/** Whether the app's font has a glyph of this name. Ask this of a name that came with data, and have another glyph ready. */
export const hasIcon = (name: unknown): name is GlyphName => codes.has(name);

/** The character of the app's font, or a question mark that nobody overlooks. */
export const glyphOf = (name: GlyphName) => String.fromCodePoint(codes.get(name) ?? 0x3f);
