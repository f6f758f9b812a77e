import { expect, test } from 'vitest';
import { allRoutes, isLinkable, mainRoutes } from '#/app/routes';
import { tabNames } from '#/navigation/tabs';
import { onBothPhones } from './app';

const routes = [...tabNames, ...Object.keys(mainRoutes)].filter((name) => isLinkable(allRoutes, name) && name !== 'Home');

/** Only the Home tab shows both. */
const homeTab = expect.arrayContaining(['Maple House', 'Favorites']);

onBothPhones((app) => {
  test.each(routes)('renders %s', async (route) => {
    await expect.poll(app.texts).toEqual(homeTab);
    await app.open(route, { deviceId: app.idOf('Floor lamp') });
    await expect.poll(app.texts, { message: 'The Home tab is still in front.' }).not.toEqual(homeTab);
  });
});
