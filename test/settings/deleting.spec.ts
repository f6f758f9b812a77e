import type { Page } from '@playwright/test';
import type { Device } from '../../simulator/world';
import { button } from '../support/account';
import { placeDevices } from '../support/devices';
import { expect, test } from '../support/fixture';
import { answer, openFor, row } from './helpers';

test('what cannot be undone happens only after the user has agreed', async ({ page, home }) => {
  const [host, remote] = placeDevices(home, ['Host', 'miyue'], ['Learner', 'gy_self']);
  const cases: [device: Device, route: string, sends: string, tap: (page: Page) => Promise<void>][] = [
    [host, 'DeviceSetting', '/music/resetMusic', () => row(page, 'Clear data').click()],
    [remote, 'EditSelf?funNoVal=1', '/studyDevice/delCommonFun', () => button(page, 'Delete').click()],
  ];
  for (const [device, route, sends, tap] of cases) {
    const sent = async () => (await home.log()).filter(({ path, funNo }) => path === sends || funNo === sends).length;
    await openFor(page, device, route);
    await tap(page);
    await answer(page, 'Cancel');
    expect(await sent(), sends).toBe(0);
    await tap(page);
    await answer(page);
    await expect.poll(sent, sends).toBe(1);
  }
});
