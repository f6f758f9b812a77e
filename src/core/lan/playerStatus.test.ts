import { expect, onTestFinished, test } from 'vitest';
import { testHome } from '../../../simulator/testing';
import { startPhone } from '../testing/startPhone';

test('all who follow a player share its questions, which end with the last of them; one that fails counts as gone', async () => {
  const home = await testHome();
  const phone = await startPhone({ url: home.url, load: () => import('./playerStatus') });
  await phone.signIn();
  home.simulation.onAnnounce((_, event, id) => event === 'http_local_cb' && phone.emitMsg(event, { id: String(id) }));
  const asked = () => home.simulation.operator.log.entries.filter(({ kind }) => kind === 'lan').length;

  const heard: string[] = [];
  const ends = ['bar', 'card'].map((name) => phone.followPlayer('192.168.1.44', (answers) => heard.push(`${name} ${answers}`)));
  onTestFinished(() => ends.forEach((end) => end()));
  await expect.poll(() => heard).toEqual(['bar false', 'card false', 'bar true', 'card true']);
  expect(asked()).toBe(1);
  await expect.poll(asked, { timeout: 5000 }).toBe(2);

  home.world.homes[0]!.devices.find(({ pageType }) => pageType === 'zdplayer')!.commands = { manner: 'refuses' };
  await expect.poll(() => heard.slice(4), { timeout: 5000 }).toEqual(['bar false', 'card false']);
  ends.forEach((end) => end());
  const before = asked();
  await new Promise((done) => setTimeout(done, 2500));
  expect(asked()).toBe(before);
});
