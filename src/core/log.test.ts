import { expect, onTestFinished, test, vi } from 'vitest';
import { lampOf, liveHome, livePhone, soon } from './channel/testing';

function followLog() {
  const info = vi.spyOn(console, 'info').mockReturnValue();
  onTestFinished(() => info.mockRestore());
  return () => info.mock.calls.flat();
}

test('the log tells why something happened, and no secret, name or address', async () => {
  const lines = followLog();
  const home = await liveHome();
  const phone = await livePhone(home, { local: true });
  const { homeId, homeName } = home.family;
  const { deviceId } = lampOf(home.family);
  const secrets = [phone.getToken(), homeId, homeName, deviceId, 'Smith', '127.0.0.1'];
  expect(new Set(lines())).toEqual(new Set(['Found the local host.', 'Registered for the pushes of the home.']));

  await home.channel({ local: false });
  await soon(lines).toContain('Lost the local host: the connection has closed.');
  home.simulation.activity.echo.next = [{ errorMsg: 'The door of the Smiths is jammed' }];
  phone.applyWrites(deviceId, [{ funNo: 'bright', value: 3 }]);
  await soon(lines).toContainEqual(expect.stringMatching(/^The home has refused a control: code \d+\.$/));
  await home.push('home_auth_modify', { authModifyType: 2, homeId });
  await soon(lines).toContain('Access to the home has ended: a push said so.');
  await home.push('change_remote_addr');
  await soon(lines).toContain('The push server has moved: it said so itself.');
  expect(secrets.filter((secret) => lines().join().includes(secret))).toEqual([]);
});

test('a connection that comes and goes does not flood the log', async () => {
  const lines = followLog();
  const { logEvent } = await import('./log');
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  for (let second = 0; second < 25; second++) {
    logEvent('Lost.');
    vi.advanceTimersByTime(1000);
  }
  expect(lines()).toEqual(['Lost.', 'Lost. (9 more since the last such line)', 'Lost. (9 more since the last such line)']);
});
