import { expect, test } from 'vitest';
import { testHome } from '../../../simulator/testing';
import { startPhone } from '../testing/startPhone';

test('a player gives its library in pages, its titles, and its files', async () => {
  const home = await testHome();
  const phone = await startPhone({ url: home.url, load: () => import('./filmPlayer') });
  await phone.signIn();
  home.simulation.onAnnounce((_, event, id) => event === 'http_local_cb' && phone.emitMsg(event, { id: String(id) }));
  const { PlayerLocalApi } = phone;
  const page = await PlayerLocalApi.getAggregations('192.168.1.44', { start: 30, count: 30, type: 9 });
  expect([page.total, page.array?.length, page.array?.at(-1)]).toMatchObject([45, 15, { name: 'Northern Ferry', is3d: true }]);
  const detail = await PlayerLocalApi.getDetail('192.168.1.44', 3);
  expect(detail.aggregation?.aggregations?.map(({ isBluRay }) => isBluRay)).toEqual([false, false, true]);
  await expect(PlayerLocalApi.getVideoInfo('192.168.1.99', 9001)).rejects.toThrow('timeout');
  expect(PlayerLocalApi.getPoster('192.168.1.44/x?', 'a&b')).toBeUndefined();
  expect(PlayerLocalApi.getPoster('192.168.1.44', 'a&b')).toContain('id=a%26b&w=214&h=300');
});
