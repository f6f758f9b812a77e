import codes from './font/codes.json';

export type GlyphName = keyof typeof codes;

/** Names also come with data: who takes one from there asks first, and has a glyph of their own to fall back on. */
export const hasIcon = (name: unknown): name is GlyphName => typeof name === 'string' && Object.hasOwn(codes, name);

/** The character of the app's font, or a question mark that nobody overlooks. */
export const glyphOf = (name: GlyphName) => (hasIcon(name) ? String.fromCodePoint(codes[name]) : '?');
