import type { Page } from '@playwright/test';
import { aiStateOf } from '../../simulator/cloud/aiModes';
import type { Device } from '../../simulator/world';
import { button } from '../support/account';
import { placeDevices } from '../support/devices';
import { expect, test } from '../support/fixture';
import { answer, openFor, row, swipeAction } from './helpers';

const addRuleSet = (device: Device) =>
  aiStateOf(device).ruleSets.push({ id: 'own', deviceId: device.deviceId, mode: 'eco', modeName: 'Nights', rules: [] });

async function deletePerson(page: Page) {
  await row(page, 'Cleaner').click();
  await answer(page, 'Delete person');
}

test('what cannot be undone happens only after the user has agreed', async ({ page, home }) => {
  test.slow();
  const [host, terminal, remote, cooler, toilet] = placeDevices(
    home,
    ['Host', 'miyue'],
    ['Terminal', 'ysdooraccess'],
    ['Learner', 'gy_self'],
    ['Cooler', 'defaultaircon'],
    ['Toilet', 'kl_cl'],
  );
  addRuleSet(cooler);
  const cases: [device: Device, route: string, sends: string, tap: (page: Page) => Promise<void>][] = [
    [host, 'DeviceSetting', '/music/resetMusic', () => row(page, 'Clear data').click()],
    [terminal, 'DeviceSetting', '/ys/delPersonInfo', deletePerson],
    [remote, 'EditSelf?funNoVal=1', '/studyDevice/delCommonFun', () => button(page, 'Delete').click()],
    [cooler, 'AirconMode?mode=eco', '/aircon/delAirConAiMode', () => swipeAction(page, 'Nights', 'Delete')],
    [toilet, 'DeviceSetting', 'filter_reset', () => row(page, 'Reset filter').click()],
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
