import { accessOf } from '../../simulator/service/nativePages';
import { button, expectLogin } from '../support/account';
import { placeDevices } from '../support/devices';
import { expect, signIn, test } from '../support/fixture';
import { faceOf } from '../support/tiles';
import { callsOf } from './support';

for (const os of ['android', 'ios'] as const) {
  test(`on ${os} cameras and intercoms hand over to the native side, and no log holds a secret`, async ({ page, home }) => {
    const [camera, door, gate, hall] = placeDevices(
      home,
      'Porch camera',
      ['Door station', 'ysdooraccess'],
      ['Gate station', 'akuvoxout'],
      ['Hall station', 'akuvoxin'],
    );
    const printed: string[] = [];
    page.on('console', (message) => printed.push(message.text()));
    await home.phone({ os });
    await signIn(page);

    const { homeId } = home.world.homes[0]!;
    const access = { appKey: '•••', global: '0', token: '•••', homeId, cameraIndex: '1' };
    const of = ({ deviceId, name }: typeof camera) => ({ ...access, deviceId, serialNo: `C${deviceId}`, name });
    const sip = `6${hall.deviceId}`;
    const gateOn = os === 'ios' ? { homeId } : { unit: { sip: `6${gate.deviceId}`, location: gate.name } };
    for (const [device, title, operation, args] of [
      [camera, 'Camera', 'initLibAndTokenAndPreview', { ...of(camera), limitSecs: '600' }],
      [door, 'Door station', 'initLibAndTokenAndOpenTalk', { ...of(door), canOpenDoor: '1', openType: '0' }],
      [gate, 'Outdoor station', 'gotoMonitor', { ...gateOn, deviceId: gate.deviceId }],
      [hall, 'Call', os === 'ios' ? 'call' : 'makeCall', os === 'ios' ? { homeId, sip } : { sip, location: hall.name }],
    ] as const) {
      await faceOf(page, device.name).click();
      const card = page.getByRole('dialog', { name: title });
      await expect(card).toContainText(device.deviceId);
      expect(await callsOf(home, operation)).toEqual([args]);
      await button(card, 'Close').click();
    }
    await expect.poll(home.log).toContainEqual(expect.objectContaining({ page: 'AkuvoxCall', params: { sip } }));
    const [account] = await callsOf(home, 'setSIPAccount');
    expect(account).toMatchObject({ sip_passwd: '•••', rtsp_server: 'rtsp.intercom.example' });
    expect(Object.keys(account ?? {})).toHaveLength(os === 'ios' ? 8 : 5);

    const secrets = [...Object.values(accessOf(home.world.homes[0]!)), ...home.world.sessions.map(({ token }) => token)];
    const logs = JSON.stringify([await home.log(), await home.bridgeCalls(), printed]);
    for (const secret of secrets) expect(logs).not.toContain(secret);
  });
}

test('signing out quits the SIP account', async ({ page, home }) => {
  placeDevices(home, ['Hall station', 'akuvoxin']);
  const lastCall = async () => (await home.bridgeCalls()).filter(({ bridge }) => bridge === 'AkuvoxBridge').at(-1)?.operation;
  await signIn(page, undefined, 'PersonInfoScreen');
  await expect.poll(lastCall).toBe('setSIPAccount');
  await button(page, 'Sign out').click();
  await expectLogin(page);
  await expect.poll(lastCall).toBe('quitSIPAccount');
});
