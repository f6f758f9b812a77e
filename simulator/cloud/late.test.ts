import { expect, test } from 'vitest';
import { liveHome, livePhone } from '#/core/channel/testing';

test.each([
  ['/voice/exVoiceMsg', 'voiceType=0&voiceToIds=&msg=open all curtains'],
  ['/device/remote/triggerRemoteFunScene', 'deviceId=1&funNo=keyclick&funVal=1'],
])('a request that works devices is refused once the app has given it up: %s', async (path, fields) => {
  const home = await liveHome();
  const phone = await livePhone(home);
  await home.post(`/app${path}?${fields}&_t=${Date.now() / 1000 - 11}`, {}, { token: phone.getToken(), homeid: home.family.homeId });
  expect(home.logged('tooLate')).toHaveLength(1);
  expect(home.logged('control')).toEqual([]);
});
