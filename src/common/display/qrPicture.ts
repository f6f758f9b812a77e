// A QR code as a PNG, for the photo album. Uncompressed: it has a few thousand bytes anyway.

/** The side of one module, in pixels. */
const SCALE = 12;

const SIGNATURE = [137, 80, 78, 71, 13, 10, 26, 10];

const crcTable = Uint32Array.from({ length: 256 }, (_, index) => {
  let rest = index;
  for (let bit = 0; bit < 8; bit++) rest = rest & 1 ? 0xedb88320 ^ (rest >>> 1) : rest >>> 1;
  return rest;
});
const crcOf = (bytes: readonly number[]) => ~bytes.reduce((crc, byte) => crcTable[(crc ^ byte) & 255]! ^ (crc >>> 8), -1);

function adlerOf(bytes: readonly number[]) {
  let a = 1;
  let b = 0;
  for (const byte of bytes) b = (b + (a = (a + byte) % 65_521)) % 65_521;
  return b * 65_536 + a;
}

const word = (value: number) => [24, 16, 8, 0].map((shift) => (value >>> shift) & 255);
const halfWord = (value: number) => [value & 255, value >>> 8];

function chunk(name: string, data: readonly number[]) {
  const body = [...Array.from(name, (letter) => letter.charCodeAt(0)), ...data];
  return [...word(data.length), ...body, ...word(crcOf(body))];
}

/** One byte for eight pixels, white is 1. Each line begins with its filter, which is none. */
function lineOf(row: readonly boolean[]) {
  const pixels = row.flatMap((dark) => Array.from({ length: SCALE }, () => Number(!dark)));
  const bytes = Array.from({ length: Math.ceil(pixels.length / 8) }, (_, index) =>
    Array.from({ length: 8 }, (__, bit) => pixels[index * 8 + bit] ?? 0).reduce((byte, pixel) => byte * 2 + pixel, 0),
  );
  return [0, ...bytes];
}

/** `rows`: whether each module is dark. */
export function qrPicture(rows: readonly (readonly boolean[])[]) {
  const side = rows.length * SCALE;
  const lines = rows.flatMap((row) => Array.from({ length: SCALE }, () => lineOf(row)).flat());
  const blocks: number[][] = [];
  for (let start = 0; start < lines.length; start += 65_535) {
    const block = lines.slice(start, start + 65_535);
    const isLast = start + 65_535 >= lines.length;
    blocks.push([Number(isLast), ...halfWord(block.length), ...halfWord(65_535 - block.length)], block);
  }
  return Uint8Array.from([
    ...SIGNATURE,
    // One bit a pixel, grey.
    ...chunk('IHDR', [...word(side), ...word(side), 1, 0, 0, 0, 0]),
    ...chunk('IDAT', [120, 1, ...blocks.flat(), ...word(adlerOf(lines))]),
    ...chunk('IEND', []),
  ]);
}
