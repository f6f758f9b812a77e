/** A little more than the average letter of a 24-unit label. */
const LETTER = 14.5;

/** About how many design units a 24-unit label needs, so that its lines break only between words. */
export const labelWidth = (label: string) =>
  LETTER * Math.max(...label.split(/[\s-]/).map((word) => word.length + (word.match(/[mw]/gi)?.length ?? 0) / 2));
