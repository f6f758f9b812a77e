// How a wireless panel's screen draws its keys. A page type may be arranged differently here than on the device's page.
import type { PictureName } from '#/img/picture';
import { wallLayout } from './layout';

export type KeyGridLayout = {
  /** How many keys each row has. */
  rows: readonly number[];
  /** Where the glyph stands: above the name, beside it, or at the left of both name and chip. */
  glyph: 'above' | 'beside' | 'left';
  chipText: 'bind_relay' | 'relay';
  compact?: boolean;
  /** A circle covers the middle, and the chips stand at the outer edges. */
  ring?: boolean;
  /** The small picture beside the panel's name. */
  picture: Extract<PictureName, `panel/wall-wireless/${string}`>;
};

const pictures = 'panel/wall-wireless/panel';
const roomy = { glyph: 'above', chipText: 'bind_relay', picture: `${pictures}_1` } as const;
const narrow = { ...roomy, chipText: 'relay', compact: true } as const;

export const oneKey: KeyGridLayout = { ...roomy, rows: [1] };
const four: KeyGridLayout = { ...roomy, rows: [2, 2], picture: `${pictures}_4_1` };
const ring: KeyGridLayout = { ...four, ring: true };
const eight: KeyGridLayout = { ...narrow, rows: [2, 2, 2, 2], glyph: 'left', picture: `${pictures}_8_1` };

const layouts: Partial<Record<string, KeyGridLayout>> = {
  '1_1': oneKey,
  '2_1': { ...roomy, rows: [1, 1], picture: `${pictures}_2` },
  '3_1': { ...narrow, rows: [3] },
  '4_1': four,
  '4_2': four,
  '4_3': ring,
  '4_4': ring,
  '5_1': { ...roomy, rows: [1, 2, 2], glyph: 'beside' },
  '6_1': { ...roomy, rows: [2, 2, 2], glyph: 'beside', compact: true, picture: `${pictures}_6_2` },
  '6_2': { ...narrow, rows: [3, 3], picture: `${pictures}_6_2` },
  '8_1': eight,
  '8_2': eight,
};

export const keyGridOf = (pageType: string | undefined) => layouts[wallLayout(pageType)];

/** Fills the rows in order. Surplus keys get further rows as wide as the last. */
export function intoRows<Key>(keys: readonly Key[], widths: readonly number[]) {
  const waiting = [...keys];
  const rows: Key[][] = [];
  while (waiting.length > 0) rows.push(waiting.splice(0, widths[rows.length] ?? widths.at(-1) ?? 1));
  return rows;
}
