import { expect, test } from 'vitest';
import { startPhone } from '#/core/testing/startPhone';

test('a preset is stored under the key that earlier versions used', async () => {
  const phone = await startPhone({ load: () => import('./settings') });
  phone.setLightQuickOperateTempBtn('d1', 2, { temp: 2700 });
  expect(Object.fromEntries(phone.store.settings)).toEqual({ light_quick_op_btn_tempd1_2: '{"temp":2700}' });
});
