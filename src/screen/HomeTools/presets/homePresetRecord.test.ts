import { expect, test } from 'vitest';
import { defaultPreset } from '#/device/lightPreset';
import { recordWith } from './homePresetRecord';

const changed = { ...defaultPreset(1, String), btnName: 'Dinner' };

test('the first save creates the record, with the usual presets around the changed one', () => {
  const { deviceConfig, ...record } = recordWith([{ id: '9', homeId: '1', type: 2, deviceConfig: '[{}]' }], 1, changed, '1', String);
  expect(record).toEqual({ id: '', homeId: '1', type: 1 });
  expect(JSON.parse(deviceConfig)).toMatchObject([{ temp: 3000 }, { btnName: 'Dinner' }, {}, {}, {}, { temp: 6500 }]);
});

test("a later save keeps the home's record and repairs its other presets", () => {
  const old = { id: '5', homeId: '1', memberId: '1001', type: 1, deviceConfig: '[{"temp":7000,"bright":"x","btnName":"Own"},{}]' };
  const saved = recordWith([old], 1, changed, '2', String);
  expect(saved).toMatchObject({ id: '5', homeId: '1', memberId: '1001' });
  expect(JSON.parse(saved.deviceConfig)).toEqual([
    { temp: 6500, bright: 70, btnName: 'Own', type: 'temp', hasBright: false },
    { temp: 3700, bright: 100, btnName: 'Dinner', type: 'temp', hasBright: false },
  ]);
});
