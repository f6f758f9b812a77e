import { counted, FIRST, fixed } from './font/names';

export type GlyphName = keyof typeof fixed | (typeof counted)[number];

const codes = new Map<unknown, number>([...Object.entries(fixed), ...counted.map((name, index) => [name, FIRST + index] as const)]);

/** Names also come with data: who takes one from there asks first, and has a glyph of their own to fall back on. */
export const hasIcon = (name: unknown): name is GlyphName => codes.has(name);

/** The character of the app's font, or a question mark that nobody overlooks. */
export const glyphOf = (name: GlyphName) => String.fromCodePoint(codes.get(name) ?? 0x3f);
