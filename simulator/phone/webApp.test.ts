import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { gunzipSync } from 'node:zlib';
import fastify from 'fastify';
import { afterAll, expect, test } from 'vitest';
import { servePhone } from './webApp';

const script = `_expo/index-${'a'.repeat(32)}.js`;
const folder = mkdtempSync(join(tmpdir(), 'phone-'));
mkdirSync(join(folder, 'web/_expo'), { recursive: true });
writeFileSync(join(folder, 'web/index.html'), 'page');
writeFileSync(join(folder, 'web', script), 'script');
writeFileSync(join(folder, 'web.private'), 'private');
afterAll(() => rmSync(folder, { recursive: true }));

const app = fastify();
servePhone(join(folder, 'web'))(app);

test.each(['', 'Room?roomId=1', 'no/such.route', '..%2Fweb.private', '%00'])(
  '/phone/%s gets the page, never from a cache',
  async (path) => {
    const { body, headers } = await app.inject(`/phone/${path}`);
    expect([body, headers['cache-control']]).toEqual(['page', 'no-cache']);
  },
);

test('a script comes packed and may be kept', async () => {
  const { rawPayload, headers } = await app.inject({ url: `/phone/${script}`, headers: { 'accept-encoding': 'gzip' } });
  expect(gunzipSync(rawPayload).toString()).toBe('script');
  expect(headers['cache-control']).toContain('immutable');
});

test('a script of an older build is missing, not the page', async () => {
  expect((await app.inject('/phone/_expo/gone.js')).statusCode).toBe(404);
});
