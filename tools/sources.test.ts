import { execFileSync } from 'node:child_process';
import { mkdirSync, mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, expect, test, vi } from 'vitest';
import { buildIfChanged } from './sources';

afterEach(() => vi.unstubAllEnvs());

// Each round reads the bundler's settings in a new process, which takes long while the real builds are running.
test('another service makes a new build, and no module compiled for the last one is used again', { timeout: 120_000 }, async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  const folder = join(mkdtempSync(join(tmpdir(), 'build-')), 'app');
  const built: string[] = [];
  const caches = new Set<string>();
  for (const service of ['https://one.example', 'https://two.example', 'https://two.example']) {
    vi.stubEnv('EXPO_PUBLIC_SERVICE', service);
    await buildIfChanged('the app', folder, [], async () => {
      mkdirSync(folder, { recursive: true });
      built.push(service);
    });
    caches.add(execFileSync(process.execPath, ['-p', 'require("./metro.config.js").cacheVersion'], { encoding: 'utf8' }));
  }
  expect(built).toEqual(['https://one.example', 'https://two.example']);
  expect(caches.size).toBe(2);
});
