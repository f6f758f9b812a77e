import { expect, test, vi } from 'vitest';

test.each(['http://192.168.1.20:8080/app', 'http://192.168.1.20:8080/app/'])(
  'a phone that is told only where the simulated home’s service is finds its films and pictures there, too: %s',
  async (service) => {
    vi.resetModules();
    vi.stubEnv('EXPO_PUBLIC_SERVICE', service);
    const { serviceBases, movieBase, imageBase } = await import('./serviceBases').finally(vi.unstubAllEnvs);
    const home = 'http://192.168.1.20:8080';
    expect([serviceBases, movieBase, imageBase]).toEqual([
      { production: `${home}/app`, test: `${home}/test` },
      `${home}/outside/movies`,
      `${home}/outside/images`,
    ]);
  },
);

test('an address that ends in a slash is taken without it, like that of the service', async () => {
  vi.resetModules();
  vi.stubEnv('EXPO_PUBLIC_TEST_SERVICE', 'https://test.example.com/');
  vi.stubEnv('EXPO_PUBLIC_IMAGE_HOST', 'https://images.example.com/');
  const { serviceBases, imageBase } = await import('./serviceBases').finally(vi.unstubAllEnvs);
  expect([serviceBases.test, imageBase]).toEqual(['https://test.example.com', 'https://images.example.com']);
});
