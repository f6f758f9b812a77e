import { expect, test } from 'vitest';
import { allRoutes, mainRoutes } from '#/app/routes';
import { tabNames } from '#/navigation/tabs';
import { onBothPhones } from './app';

const routes = [...tabNames, ...Object.keys(mainRoutes)].filter((name) => allRoutes[name]?.screen && name !== 'Home');

onBothPhones((app) => {
  test.each(routes)('renders %s', async (route) => {
    await app.open(route, { deviceId: app.idOf('Floor lamp') });
    await expect.poll(app.texts, { message: 'The Home tab is still in front.' }).not.toContain('Common');
  });
});
