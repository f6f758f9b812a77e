import { createHash } from 'node:crypto';
import { expect, test } from 'vitest';
import { md5 } from './md5';

test.each(['', 'intercom', 'Schlüssel 门', 'x'.repeat(55), 'x'.repeat(56), 'x'.repeat(200)])('the digest of "%s"', (text) =>
  expect(md5(text)).toBe(createHash('md5').update(text).digest('hex')),
);
