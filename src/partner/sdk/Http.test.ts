import { expect, test } from 'vitest';
import { startPhone } from '#/core/testing/startPhone';
import { testHome } from '../../../simulator/testing';

test('requests go to the base in use with the headers that were set, and stop after a 401', async () => {
  const home = await testHome();
  const { Http, getMainPageInfo, changeIsTest, app, signIn, getToken } = await startPhone({ url: home.url, load: () => import('./Http') });
  app.bases.production = 'http://127.0.0.1:1';
  changeIsTest(true);
  Http.init();
  expect(Http.header).toEqual({ homeId: '', token: '', appType: 0, version: '2.0.0' });

  await expect(getMainPageInfo()).rejects.toMatchObject({ status: 401 });
  await expect(getMainPageInfo()).rejects.toBe('header is empty');
  await signIn();
  Http.setHeader({ token: getToken() });
  expect(await getMainPageInfo()).toMatchObject({ code: '200' });
});
