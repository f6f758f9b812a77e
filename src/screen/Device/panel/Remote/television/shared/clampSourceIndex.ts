/** A number from 1 to 9999, out of whatever was typed. Without a digit it stays empty, so that it can be typed anew. */
export function clampSourceIndex(typed: string) {
  const digits = typed.replace(/\D/g, '');
  return digits && String(Math.min(Math.max(Number(digits), 1), 9999));
}
