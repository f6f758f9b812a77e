import { defineConfig } from 'vitest/config';

// A configuration of its own, so that the other tests in Node never wait for an export.
export default defineConfig({
  resolve: { alias: { '#': new URL('../../src', import.meta.url).pathname } },
  test: {
    include: ['test/phones/**/*.test.ts'],
    globalSetup: 'test/phones/setup.ts',
    testTimeout: 120_000,
    hookTimeout: 120_000,
    expect: { poll: { timeout: 10_000 } },
  },
});
