import type { Language } from '#/locales/text';
import { linesFitScript } from '#/platform/textZoom';

/** How many times as high as its letters' size a line must be at least, where the letters carry signs above or below them. */
const leastLines: Partial<Record<Language, number>> = { km: 1.8, lo: 1.8, my: 1.8, th: 1.5, vi: 1.3 };

type Style = { fontSize?: number; lineHeight?: number };

type Reader = { textZoom: number; language: Language };

/** The same style with its text as large, and its lines as high, as the reader needs. A text from `largest` on is a number, which stays. */
export function fitText<Part extends Style>(style: Part, { textZoom, language }: Reader, largest: number): Part {
  const { fontSize, lineHeight } = style;
  if (typeof fontSize !== 'number' || fontSize >= largest) return style;
  const needed = lineHeight || !linesFitScript ? fontSize * (leastLines[language] ?? 0) : 0;
  const height = Math.max(lineHeight ?? 0, needed) * textZoom;
  return { ...style, fontSize: fontSize * textZoom, ...(height > 0 && { lineHeight: height }) };
}

/** The same for all styles of a component. */
export function fitTexts<Styles extends object>(styles: Styles, reader: Reader, largest: number) {
  if (reader.textZoom === 1 && !leastLines[reader.language]) return styles;
  return Object.fromEntries(Object.entries(styles).map(([name, style]) => [name, fitText(style as Style, reader, largest)])) as Styles;
}
