import type { Language } from '#/locales/text';
import { linesFitScript } from '#/platform/textZoom';

/** The signs above and below the letters of these languages need lines this many times as high as the letters' size. */
const TALL = 1.8;
const tallScripts: Language[] = ['km', 'lo', 'my'];

type Style = { fontSize?: number; lineHeight?: number };

type Reader = { textZoom: number; language: Language };

function fitted<Part extends Style>(style: Part, { textZoom, language }: Reader, largest: number): Part {
  const { fontSize, lineHeight } = style;
  if (typeof fontSize !== 'number' || fontSize >= largest) return style;
  const needed = tallScripts.includes(language) && (lineHeight || !linesFitScript) ? fontSize * TALL : 0;
  const height = Math.max(lineHeight ?? 0, needed) * textZoom;
  return { ...style, fontSize: fontSize * textZoom, ...(height > 0 && { lineHeight: height }) };
}

/** The same styles with texts as large, and lines as high, as the reader needs. Texts from `largest` on are numbers, which stay as they are. */
export function fitTexts<Styles extends object>(styles: Styles, reader: Reader, largest: number) {
  if (reader.textZoom === 1 && !tallScripts.includes(reader.language)) return styles;
  return Object.fromEntries(Object.entries(styles).map(([name, style]) => [name, fitted(style as Style, reader, largest)])) as Styles;
}
