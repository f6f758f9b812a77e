import type { Page } from '@playwright/test';
import { aiStateOf } from '../../simulator/cloud/aiModes';
import { button } from '../support/account';
import { expect, test } from '../support/fixture';
import { deviceNamed, requests } from '../support/tiles';
import { open, radio, tip, toggle } from './support';

const modes = { mode: { choices: { 1: 'Heat', 2: 'Cool', 7: 'Dry' } } };

/** Turns the open picker's wheels to the entries that begin with these numbers, and confirms. Their entries count up by 1. */
async function pick(page: Page, ...numbers: number[]) {
  for (const [index, wanted] of numbers.entries()) {
    const wheel = page.getByRole('spinbutton').nth(index);
    const shown = async () => parseInt((await wheel.getAttribute('aria-valuetext')) ?? '', 10);
    const way = wanted - (await shown());
    for (let step = 0; step < Math.abs(way); step++) await wheel.press(way > 0 ? 'ArrowUp' : 'ArrowDown');
    await expect.poll(shown).toBe(wanted);
  }
  await button(page, 'OK').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

async function swipeAction(page: Page, row: string, key: string) {
  await button(page, `More: ${row}`).press('Enter');
  await button(page, key).click();
}

async function rename(page: Page, name: string) {
  await button(page, /^Mode name/).click();
  await page.getByRole('textbox').fill(name);
  await button(page, 'Save').click();
  await expect(button(page, `Mode name ${name}`)).toBeVisible();
}

test('the panel follows a lowered maximum and the offered modes, which are never written after a failed load', async ({ page, home }) => {
  await home.fault({ path: '/device/getFunValLimitEnumConfigSelectMap', kind: 'refuse', times: 100 });
  const { sent } = await open(page, home, 'DeviceDetail', [
    'Cooler',
    'defaultaircon',
    { facts: modes, values: { switch: 'true', settemp: '28' } },
  ]);
  await button(page, 'Settings').click();
  await button(page, 'Mode range').click();
  await expect.poll(async () => (await requests(home, '/device/getFunValLimitEnumConfigSelectMap')).length).toBe(3);
  await expect(page.getByRole('checkbox')).toHaveCount(0);
  expect(await requests(home, '/device/setFunValConfig')).toEqual([]);

  await home.fault();
  await button(page, 'Mode range').click();
  await page.getByRole('checkbox', { name: 'Dry' }).click();
  await button(page, 'OK').click();
  await button(page, 'Maximum 30').click();
  await page.getByRole('textbox').fill('26');
  await button(page, 'OK').click();
  await sent('settemp=26');

  await button(page, 'Back').click();
  await expect(page.getByRole('slider', { name: 'Set temperature' })).toHaveAttribute('aria-valuetext', '26℃');
  await button(page, 'Mode: Cool').click();
  await expect(page.getByRole('radio')).toHaveText([/Heat$/, /Cool$/]);
});

test('a rule with overlapping stages is refused; mended, it is saved, chosen and copied @quirks', async ({ page, home }) => {
  const { device } = await open(page, home, 'DeviceSetting', ['Cooler', 'defaultaircon'], ['Second cooler', 'defaultaircon']);
  await button(page, 'Energy saving').click();
  await button(page, 'Add').click();
  await rename(page, 'Nights');
  await button(page, 'Add rule').click();
  await button(page, 'Save').click();
  await expect(tip(page, 'Rule name 1 No days chosen')).toBeVisible();
  await page.getByRole('checkbox', { name: 'Sun' }).click();
  await page.getByRole('checkbox', { name: 'Mon' }).click();
  await button(page, 'Add a time').click();
  await button(page, 'Stage time 00:00~01:00').click();
  await pick(page, 22, 2);
  await button(page, 'Add a time').click();
  await button(page, 'Stage time 02:00~03:00').click();
  await pick(page, 1, 3);
  await button(page, 'Save').click();
  await expect(tip(page, 'The time periods overlap')).toBeVisible();
  expect(await requests(home, '/aircon/submitAirConAiModeForm')).toEqual([]);

  await button(page, 'Stage time 01:00~03:00').click();
  await pick(page, 2, 5);
  await button(page, 'Save').click();
  await toggle(page, 'Nights').click();
  await expect(toggle(page, 'Nights')).toBeChecked();
  await expect(toggle(page, 'Recommended Mode')).not.toBeChecked();

  await swipeAction(page, 'Nights', 'Copy');
  await button(page, 'Copy to other devices').click();
  await page.getByRole('checkbox', { name: /Second cooler/ }).click();
  await button(page, /^OK/).click();
  await expect(tip(page, 'Copy Successfully')).toBeVisible();
  const times = [
    { startTime: 79200, endTime: 7200 },
    { startTime: 7200, endTime: 18000 },
  ];
  expect(aiStateOf(deviceNamed(home, 'Second cooler')).ruleSets).toMatchObject([
    { modeName: 'Nights', rules: [{ repeatDays: '0,1', times }] },
  ]);

  // The intervals can't be changed before they have arrived, and go back whole.
  await home.fault({ path: '/aircon/getAiModeEcoParamForm', kind: 'refuse', times: 1 });
  await swipeAction(page, 'Nights', 'Edit');
  await button(page, 'Settings').click();
  await button(page, 'Retry').click();
  await button(page, /phase 2/).click();
  await pick(page, 15);
  await expect(tip(page, 'The second phase must be longer than the first')).toBeVisible();
  await button(page, /phase 1/).click();
  // Another phone sets the third interval.
  aiStateOf(device).ruleSets[0]!.eco = { hasPersonSecs1: 5, noPersonSecs1: 30, noPersonSecs2: 90 };
  await pick(page, 3);
  await expect(button(page, /phase 1 3 min/)).toBeVisible();
  expect(aiStateOf(device).ruleSets[0]?.eco).toEqual({ hasPersonSecs1: 5, noPersonSecs1: 3, noPersonSecs2: 90 });
});

test('after a reload, a stored rule set whose answer leaves out its ids and a time of 0 is saved in its place', async ({ page, home }) => {
  const { device } = await open(page, home, 'AirconMode?mode=eco', ['Cooler', 'defaultaircon']);
  const times = [0, 7200].map((startTime) => ({ id: `at ${startTime}`, startTime, endTime: startTime + 3600 }));
  const rules = [{ id: 'daily', ruleName: 'Daily', ruleType: 2, repeatDays: '1', times }];
  aiStateOf(device).ruleSets.push({ id: 'own', deviceId: device.deviceId, mode: 'eco', modeName: 'Days', rules });
  await page.reload();
  const set = { 'obj.id': null, 'obj.deviceId': null, 'obj.rules.0.times.0.startTime': null };
  await home.fault({ path: '/aircon/getAirConAiModeForm', kind: 'alter', set });
  await swipeAction(page, 'Days', 'Edit');
  await rename(page, 'Nights');
  // Another phone adds a rule.
  aiStateOf(device).ruleSets[0]!.rules.push({ ...rules[0]!, id: 'late', repeatDays: '2' });
  // An offline copy doesn't know it, so it is never saved back.
  await home.channel({ cloud: false });
  await home.fault({ path: '/aircon/getAirConAiModeForm', kind: 'drop', times: 1 });
  await button(page, 'Save').click();
  await expect(tip(page, /^Network error/)).toBeVisible();
  expect(await requests(home, '/aircon/submitAirConAiModeForm')).toEqual([]);
  await button(page, 'Save').click();
  await expect(page.getByRole('switch')).toHaveCount(2);
  await expect(toggle(page, 'Nights')).toBeVisible();
  expect(aiStateOf(device).ruleSets).toMatchObject([{ id: 'own', modeName: 'Nights', rules: [{ id: 'daily' }, { id: 'late' }] }]);
});

test('a new sleep set is saved as it is shown', async ({ page, home }) => {
  const facts = { settemp: { min: 18, max: 26, step: 1 } };
  const { device } = await open(page, home, 'AirconMode?mode=sleep&pageType=floorheat', ['Floor', 'defaultfloorheat', { facts }]);
  await button(page, 'Add').click();
  await rename(page, 'Winter');
  await page.getByRole('tab', { name: 'Light sleep' }).click();
  await button(page, 'Duration 0 h').click();
  await pick(page, 2);
  await expect(button(page, 'Highest temperature 26℃')).toBeVisible();
  await expect(button(page, /Fan speed/)).toHaveCount(0);
  await button(page, 'Save').click();
  await expect(toggle(page, 'Winter')).toBeVisible();
  const phases = aiStateOf(device).ruleSets[0]?.rules[0]?.times;
  expect(phases).toMatchObject([0, 7200, 0, 0].map((startTime) => ({ startTime, tempMin: '18', tempMax: '26' })));
});

test('floor heating binds controllers, and a sensor for one mode', async ({ page, home }) => {
  await open(page, home, 'DeviceSetting', ['Floor', 'defaultfloorheat'], ['Valve', 'defaultplug'], ['Watcher', 'personsensor']);
  await expect(button(page, /bind/i)).toHaveCount(2);
  await button(page, 'Bind on-off controller').click();
  await page.getByRole('checkbox', { name: /Valve/ }).click();
  await button(page, /^OK/).click();
  await expect(button(page, 'More: Valve')).toBeAttached();
  await button(page, 'Energy saving').click();
  await button(page, 'Presence sensor').click();
  await page.getByRole('radio', { name: /Watcher/ }).click();
  await button(page, /^OK/).click();
  await expect(button(page, 'Presence sensor Watcher')).toBeVisible();
});

test('a choice of modes keeps the one that a fresh-air unit only reports, though it is not offered', async ({ page, home }) => {
  const facts = { mode: { choices: { 1: 'Auto', 2: 'Manual', 3: 'Defrosting (只读)' } } };
  const { device } = await open(page, home, 'DeviceSetting', ['Air', 'defaultfreshair', { facts }]);
  await button(page, 'Mode range').click();
  await expect(page.getByRole('checkbox')).toHaveText(['Auto', 'Manual']);
  await page.getByRole('checkbox', { name: 'Manual' }).click();
  await button(page, 'OK').click();
  await expect.poll(() => device.offered?.mode).toEqual({ 1: 'Auto', 3: 'Defrosting (只读)' });
});

test("a fresh-air unit's pages write what was tapped, also between two values of one name", async ({ page, home }) => {
  const facts = { custom_wind: { choices: { 1: 'Low', 2: 'Low' } } };
  const { sent } = await open(page, home, 'DeviceSetting', ['Air', 'commonnew_fresh_air', { facts }]);
  await button(page, 'Filter settings').click();
  await button(page, 'Clean Hint Reset').click();
  await button(page, 'OK').click();
  await sent('reset_clean_config=true');
  await button(page, 'Back').click();
  await button(page, 'Operation settings').click();
  await button(page, 'Mode settings Balanced').click();
  await radio(page, 'Custom').click();
  await button(page, 'Air exhaust Low').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Low' }).last().click();
  await sent('pressure_mode=2', 'custom_wind=2');
});
