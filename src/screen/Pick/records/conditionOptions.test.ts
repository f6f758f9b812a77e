import { expect, test, vi } from 'vitest';
import { noFilter } from '../rooms/filter';
import { conditionOptions, type ConditionParams } from './conditionOptions';

test('the opener gets every item that it has listed, marked as the ids say', async () => {
  const save = vi.fn<NonNullable<ConditionParams['save']>>();
  const fetchData: ConditionParams['fetchData'] = (_, roomIds, onReply, __, onDone) => {
    onReply({ code: '200', obj: { lst: roomIds ? [{ uuid: 'b' }] : [{ uuid: 'a', selected: true }, { uuid: 'b' }] } });
    onDone();
  };
  const options = conditionOptions({ fetchData, save });
  await options.fetchAllData(noFilter);
  expect(await options.fetchAllData({ ...noFilter, roomIds: ['hall'] })).toEqual([{ uuid: 'b' }]);
  options.save?.([], ['b']);
  const items = [
    { uuid: 'a', selected: false, checked: false },
    { uuid: 'b', selected: true, checked: true },
  ];
  expect(save).toHaveBeenCalledWith(items, ['b']);
});

test.each<[string, ConditionParams['fetchData']]>([
  ['a refusal', (_, __, onReply) => onReply({ code: '500' })],
  ['a reply without a list', (_, __, onReply) => onReply({ code: '200', obj: {} })],
  ['an end without a reply', (...given) => given[4]()],
])('%s is a failed load', async (_, fetchData) => {
  await expect(
    conditionOptions({ fetchData })
      .fetchAllData(noFilter)
      .then(
        () => 'loaded',
        () => 'failed',
      ),
  ).resolves.toBe('failed');
});
