import { expect, test, vi } from 'vitest';

test('a phone that is told only where the simulated home’s service is finds its films and pictures there, too', async () => {
  vi.stubEnv('EXPO_PUBLIC_SERVICE', 'http://192.168.1.20:8080/app');
  const { serviceBases, movieBase, imageBase } = await import('./serviceBases').finally(vi.unstubAllEnvs);
  const home = 'http://192.168.1.20:8080';
  expect([serviceBases.test, movieBase, imageBase]).toEqual([`${home}/test`, `${home}/outside/movies`, `${home}/outside/images`]);
});
