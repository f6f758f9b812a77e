import { expect, test, vi } from 'vitest';
import { lampOf, liveHome, livePhone } from '#/core/channel/testing';
import { sleep } from '#/core/format/check';
import { BedControlCode, UNTIL_STOPPED } from '#/device/bed/codes';

const bed = vi.hoisted(() => ({ uuid: '' }));
vi.mock('../kit/usePanelDevice', () => ({ usePanelDevice: () => ({ device: bed, has: () => true }) }));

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
  phone.line.delay({ outgoing: 1000 });
  useBed()(BedControlCode.motorStop);
  await sleep(100);
  phone.line.cut();
  phone.line.delay();
  phone.line.restore();
  await expect.poll(() => home.logged('control'), { timeout: 4000 }).toMatchObject([{ funVal: '255' }]);
});

test('so does one on the local host, which has just told that it moves', async () => {
  const home = await liveHome();
  const phone = await livePhone(home, { local: true });
  bed.uuid = lampOf(home.family).deviceId;
  const { useBed } = await import('./useBed');
  useBed()(BedControlCode.headUp + UNTIL_STOPPED);
  await expect.poll(() => home.logged('control'), { timeout: 4000 }).toHaveLength(1);
  await sleep(1000);
  phone.line.delay({ outgoing: 1000 });
  useBed()(BedControlCode.motorStop);
  await sleep(100);
  phone.line.cut();
  phone.line.delay();
  phone.line.restore();
  await expect.poll(() => home.logged('control').at(-1), { timeout: 4000 }).toMatchObject({ funVal: '255' });
});
