import { expect, onTestFinished, test, vi } from 'vitest';
import { lampOf, liveHome, livePhone, soon, type LivePhone } from '#/core/channel/testing';
import { sleep } from '#/core/format/check';
import { BedControlCode, UNTIL_STOPPED } from '#/device/bed/codes';

const bed = vi.hoisted(() => ({ uuid: '' }));
vi.mock('../kit/usePanelDevice', () => ({ usePanelDevice: () => ({ device: bed, has: () => true }) }));

/** The line breaks while the stop is on its way. */
async function loseStop({ line }: LivePhone, send: (code: number) => void, meanwhile?: () => unknown) {
  line.delay({ outgoing: 1000 });
  send(BedControlCode.motorStop);
  await meanwhile?.();
  await sleep(100);
  line.cut();
  line.delay();
  line.restore();
}

test.each([
  { told: 'that it moves', code: BedControlCode.headUp + UNTIL_STOPPED },
  { told: 'only of an earlier stop', code: BedControlCode.motorStop },
])('a bed whose stop is lost with the connection hears it over the next one at once, if it has told $told', async ({ code }) => {
  const home = await liveHome();
  const phone = await livePhone(home);
  // Any device will do.
  bed.uuid = lampOf(home.family).deviceId;
  phone.handleDeviceReport({ deviceId: bed.uuid, funs: { bed_control: code } });
  const { useBed } = await import('./useBed');
  await loseStop(phone, useBed());
  await expect.poll(() => home.logged('control'), { timeout: 4000 }).toMatchObject([{ funVal: '255' }]);
  // It has obeyed, so nothing has failed.
  await sleep(7500);
  expect(phone.screen.toasts).toEqual([]);
});

test.each([
  { host: 'has just told that it moves' },
  { host: 'goes on telling of other things', news: { funNo: 'bright', funVal: '61' } as const },
])('so does one on the local host, which $host', async ({ news }) => {
  const home = await liveHome();
  const phone = await livePhone(home, { local: true });
  bed.uuid = lampOf(home.family).deviceId;
  const { useBed } = await import('./useBed');
  useBed()(BedControlCode.headUp + UNTIL_STOPPED);
  await expect.poll(() => home.logged('control'), { timeout: 4000 }).toHaveLength(1);
  await sleep(1000);
  await loseStop(phone, useBed(), () => news && home.value({ deviceId: bed.uuid, ...news }));
  await expect.poll(() => home.logged('control').at(-1), { timeout: 4000 }).toMatchObject({ funVal: '255' });
});

test('a stop that a local host doesn’t hear goes another way, though the host goes on reporting', { timeout: 20_000 }, async () => {
  const home = await liveHome();
  const { line } = await livePhone(home, { local: true });
  bed.uuid = lampOf(home.family).deviceId;
  const { useBed } = await import('./useBed');
  line.delay({ outgoing: 60_000 });
  useBed()(BedControlCode.motorStop);
  await sleep(100);
  line.delay();
  let height = 10;
  const reports = setInterval(() => void home.value({ deviceId: bed.uuid, funNo: 'bright', funVal: String(height++) }), 500);
  onTestFinished(() => clearInterval(reports));
  await expect.poll(() => home.logged('control'), { timeout: 10_000 }).toMatchObject([{ funVal: '255' }]);
});

test('without internet a bed stops when its key is let go, though the local host has become slow', { timeout: 20_000 }, async () => {
  const home = await liveHome();
  const phone = await livePhone(home, { local: true });
  bed.uuid = lampOf(home.family).deviceId;
  const { useBed } = await import('./useBed');
  await home.channel({ cloud: false });
  await soon(phone.isRegistered).toBe(false);
  phone.line.delay({ pushes: 2700 });
  useBed()(BedControlCode.headUp + UNTIL_STOPPED);
  for (let height = 10; height < 21; height++) {
    await home.value({ deviceId: bed.uuid, funNo: 'bright', funVal: String(height) });
    await sleep(500);
  }
  useBed()(BedControlCode.motorStop);
  await expect.poll(() => home.logged('control').at(-1), { timeout: 1000 }).toMatchObject({ funVal: '255' });
});
