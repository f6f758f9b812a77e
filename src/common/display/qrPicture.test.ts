import { inflateSync } from 'node:zlib';
import { expect, test } from 'vitest';
import { qrPicture } from './qrPicture';

test('a code is a PNG that any reader can open', () => {
  const rows = Array.from({ length: 60 }, (_, y) => Array.from({ length: 60 }, (__, x) => (x + y) % 2 === 0));
  const png = Buffer.from(qrPicture(rows));
  const length = png.readUInt32BE(33);
  expect(png.subarray(1, 4).toString()).toBe('PNG');
  expect([png.readUInt32BE(16), png.readUInt32BE(20)]).toEqual([720, 720]);
  // Node checks the data's checksum.
  const lines = inflateSync(png.subarray(41, 41 + length));
  expect(lines).toHaveLength(720 * 91);
  expect([...lines.subarray(0, 4)]).toEqual([0, 0x00, 0x0f, 0xff]);
});
