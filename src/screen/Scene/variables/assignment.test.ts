import { expect, test } from 'vitest';
import type { Translate } from '#/screen/Pick/time/texts';
import { itemFields, readAssignment } from './assignment';
import { dateOf, VarType } from './values';

const t: Translate = (key) => key;
const rolledOver = String(dateOf([2027, 2, 31, 8]).getTime());

test.each([
  [VarType.Number, { oper_method: '0', val: '5' }, '5', 'current_val'],
  [VarType.Number, { oper_method: '1', devId: 'a', funNo: 'bright' }, 'Add Lamp Brightness', 'oper_method'],
  [VarType.Boolean, { oper_method: '7', val: '' }, 'negate', 'oper_method'],
  [VarType.Text, { oper_method: '0', val: 'say no_operation' }, 'say no_operation', 'current_val'],
  [VarType.Date, { oper_method: '0', val: 'current_time' }, 'current_time', 'current_val'],
  [VarType.Date, { oper_method: '0', val: rolledOver }, '2027-03-03 08:00:00', 'current_val'],
])('an assignment of type %i, %j, is saved as it was loaded', (varType, value, funValName, funNo) => {
  const item = { funVal: JSON.stringify(value), funValName };
  expect(itemFields(t, varType, readAssignment(t, item))).toMatchObject({ ...item, funNo });
});

test('an assignment without a value cannot be saved', () => {
  expect(itemFields(t, VarType.Boolean, readAssignment(t, { funVal: 'broken' }))).toBeUndefined();
});
