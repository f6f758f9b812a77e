import { join } from 'node:path';
import { defineConfig } from 'vitest/config';

// A configuration of its own, so that the other tests in Node never wait for an export.
export default defineConfig({
  resolve: { alias: { '#': join(import.meta.dirname, '../../src') } },
  test: {
    include: ['test/phones/**/*.test.ts'],
    globalSetup: 'test/phones/setup.ts',
    testTimeout: 120_000,
    hookTimeout: 120_000,
    expect: { poll: { timeout: 10_000 } },
    // Side by side: the two files that open every screen take longest, and mostly wait.
    projects: ['android', 'ios'].map((name) => ({ extends: true, test: { name, env: { PHONE: name } } })),
  },
});
