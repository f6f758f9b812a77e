/** 1 when `a` is the newer version, -1 when the older, else 0. A part that begins with no digit equals any other. */
export function compareVersion(a: string, b: string) {
  const left = a.split('.');
  const right = b.split('.');
  for (let index = 0; index < Math.max(left.length, right.length); index++) {
    const difference = parseInt(left[index] ?? '0', 10) - parseInt(right[index] ?? '0', 10);
    if (difference) return Math.sign(difference);
  }
  return 0;
}
