import type { Page } from '@playwright/test';
import type { RunningHome } from '../../simulator/server';
import type { Device } from '../../simulator/world';
import { open } from '../climate/support';
import { pick } from '../scenes/editor';
import { button } from '../support/account';
import type { WantedDevice } from '../support/devices';
import { expect, test } from '../support/fixture';
import type { Operator } from '../support/operator';
import { otherPhone } from '../support/otherPhone';
import { swipeAction } from './helpers';

type Phones = { page: Page; home: RunningHome & Operator; device: Device; other: Awaited<ReturnType<typeof otherPhone>> };

type Form = {
  wanted: WantedDevice;
  route: string;
  /** What this phone changes, and then what the other one does before this one saves. */
  edit: (phones: Phones) => Promise<unknown>;
  meanwhile: (phones: Phones) => Promise<unknown>;
  save: string;
  /** What the home holds in the end. */
  held: (phones: Phones) => unknown;
  both: Record<string, unknown> | unknown[];
};

const slot = async ({ other, device: { deviceId } }: Phones) => (await other('queryTimedConfig', { deviceId, number: 0 })).obj?.[0];
const region = async ({ other, device: { deviceId } }: Phones) => (await other('getFP2ConfigDTO', { deviceId })).obj?.mapArea?.[0];
const alarms = (bed: Device) => JSON.parse(bed.values.alarm_clock!) as object[];
const weekend = [false, false, false, false, false, true, true];

const forms: Record<string, Form> = {
  'a schedule gets a new time here and new days there': {
    wanted: 'Porch light',
    route: 'DeviceDetail',
    async edit({ page }) {
      await page.getByRole('tab', { name: 'Schedule' }).click();
      await swipeAction(page, '23:30, Scheduled off', 'Edit');
      await button(page, '23:30').click();
      await pick(page, '21 h', '00 min');
    },
    async meanwhile({ device, other }) {
      const timer = device.timers!.find(({ funVal }) => funVal === 'false')!;
      await other('saveDeviceTime', { body: { ...timer, repeatType: 2, repeatDays: '5,6' } });
    },
    save: 'Save',
    held: ({ device }) => device.timers!.find(({ funVal }) => funVal === 'false'),
    both: { timeLimit: String(21 * 3_600_000), repeatType: 2, repeatDays: '5,6' },
  },
  "a heater's timer gets a new end here and new days there": {
    wanted: ['Boiler', 'kavra_gasheater'],
    route: 'GasHeaterTimingEdit?timerNumber=1',
    async edit({ page }) {
      await button(page, /^End time/i).click();
      await pick(page, '09 h', '15 min');
    },
    meanwhile: async (phones) =>
      phones.other('setTimedConfig', {
        deviceId: phones.device.deviceId,
        operation: 1,
        config: { ...(await slot(phones)), repeatDays: weekend },
      }),
    save: 'Save',
    held: slot,
    both: { startTimeHour: 6, endTimeHour: 9, endTimeMin: 15, repeatDays: weekend },
  },
  "a sensor's region is renamed here and taken out of use there": {
    wanted: ['Radar', 'sensor_fp2'],
    route: 'AreaConfig',
    async edit({ page }) {
      await button(page, 'Sofa').click();
      await page.getByRole('textbox').fill('Couch');
    },
    meanwhile: async (phones) =>
      phones.other('modifyFP2RegionName', {
        deviceId: phones.device.deviceId,
        key: (await region(phones))?.key,
        defineName: 'Sofa',
        enable: false,
      }),
    save: 'OK',
    held: region,
    both: { areaName: 'Couch', enable: false },
  },
  'one mode is taken from the offered ones here, and another there': {
    wanted: ['Cooler', 'defaultaircon', { facts: { mode: { choices: { 1: 'Heat', 2: 'Cool', 7: 'Dry' } } } }],
    route: 'DeviceSetting',
    async edit({ page }) {
      await button(page, 'Mode range').click();
      await page.getByRole('checkbox', { name: 'Dry' }).click();
    },
    meanwhile: ({ other, device: { deviceId } }) =>
      other('setFunValConfig', { deviceId, funNo: 'mode', val: '{"1":"Heat","7":"Dry"}', valType: 6 }),
    save: 'OK',
    held: ({ device }) => Object.values(device.offered?.mode ?? {}),
    both: ['Heat'],
  },
  "a bed's alarm gets a new time here and another action there": {
    wanted: ['Bed', 'sim_bed'],
    route: 'SimBedTimingEdit?alarmIndex=0',
    async edit({ page }) {
      await button(page, /^Schedule: /).click();
      await pick(page, '05 h', '45 min');
    },
    async meanwhile({ home, page, device }) {
      const [first, ...rest] = alarms(device);
      const funVal = JSON.stringify([{ ...first, clock_type: 48 }, ...rest]);
      await home.value({ deviceId: device.deviceId, funNo: 'alarm_clock', funVal });
      await expect(button(page, /^Action/)).toContainText('Movie');
    },
    save: 'Save',
    held: ({ device }) => alarms(device)[0],
    both: { hour: 5, minute: 45, clock_type: 48 },
  },
  "a bed's last free place for an alarm is taken there, and another becomes free": {
    wanted: ['Bed', 'sim_bed'],
    route: 'SimBedTiming',
    async edit({ page }) {
      await button(page, 'Add').click();
      await button(page, /^Schedule: /).click();
      await pick(page, '05 h', '45 min');
    },
    async meanwhile({ home, page, device }) {
      const [first, second] = alarms(device);
      const funVal = JSON.stringify([first, { ...second, clock_type: 0 }, { ...second, hour: 23, clock_type: 48 }]);
      await home.value({ deviceId: device.deviceId, funNo: 'alarm_clock', funVal });
      await expect(page.getByText(/^Movie \|/)).toBeAttached();
    },
    save: 'Save',
    held: ({ device }) => alarms(device).slice(1),
    both: [{ hour: 5, minute: 45 }, { hour: 23 }],
  },
  'one of two equal voice aliases is deleted here, and another added there': {
    wanted: ['Lamp', 'templight'],
    route: 'VoiceName',
    async edit({ page, device }) {
      device.aliases = ['Glow', 'Glow'];
      await page.reload();
      await button(page, 'More: Glow').first().press('Enter');
    },
    meanwhile: ({ other, device: { deviceId } }) => other('setDeviceVoiceAlias', { deviceId, body: ['Glow', 'Glow', 'Sun'] }),
    save: 'Delete',
    held: ({ device }) => device.aliases,
    both: ['Glow', 'Sun'],
  },
};

for (const [what, { wanted, route, edit, meanwhile, save, held, both }] of Object.entries(forms))
  test(`two phones: ${what}`, async ({ page, home }) => {
    const { device } = await open(page, home, route, wanted);
    const phones = { page, home, device, other: await otherPhone(home) };
    await edit(phones);
    await meanwhile(phones);
    await button(page, save).first().click();
    await expect.poll(() => held(phones)).toMatchObject(both);
  });
