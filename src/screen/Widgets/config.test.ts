import { expect, test } from 'vitest';
import { storedConfig, widgetIdOf, widgetKindOf } from './config';
import { cardKey, cardsOf, groupFields, withCards } from './group';
import { startHome } from './homes';

test.each([
  [{ index: 'scene', type: 'group' }, 'scene'],
  [{ index: 3, widgetType: 'group', device: {} }, 'group'],
  [{ scene: null, device: null }, 'scene'],
  [{ type: 'Scene', device: null }, 'device'],
  [{ type: 'clock' }, undefined],
])('the kind of %j is %s', (params, kind) => expect(widgetKindOf(params)).toBe(kind));

test('a widget id is a number above 0, and a damaged record is an empty one', () => {
  expect(['12', 7, '0', -1, 'abc', undefined].map((appWidgetId) => widgetIdOf({ appWidgetId }) ?? 'none').join()).toBe(
    '12,7,none,none,none,none',
  );
  for (const configJson of [undefined, '{', 'null', '5', '[1]', '"text"']) expect(storedConfig({ configJson })).toEqual({});
  expect(['{', '{"homeId":"1"}'].map((configJson) => storedConfig({ configJson, homeId: 2 }))).toEqual([{ homeId: '2' }, { homeId: '1' }]);
});

test('a group keeps its order and its items’ unknown fields, and loses what can’t be a card', () => {
  const cards = cardsOf({
    uuids: ['b', 'room', 'missing', 'a', 'b'],
    type: { a: 'device', b: 'scene', room: 'room', missing: 'device' },
    data: { a: { name: 'Lamp', bright: 40 }, b: { name: 'Read' }, room: { name: 'Hall' } },
  });
  const home = { homeId: '1', homeName: 'Flat' };
  const added = { homeId: '1', selected: true };
  expect(groupFields(cards, home)).toEqual({
    ...home,
    uuid: null,
    uuids: ['b', 'a'],
    type: { a: 'device', b: 'scene' },
    data: { a: { uuid: 'a', name: 'Lamp', bright: 40, ...added }, b: { uuid: 'b', name: 'Read', ...added } },
  });
  const picked = ['c', 'b'].map((uuid) => ({ type: 'scene', data: { uuid } }) as const);
  expect(withCards(cards, picked).map(cardKey)).toEqual(['scene:b', 'device:a', 'scene:c']);
  expect(groupFields(cardsOf({ uuids: ['a'], type: {}, data: { a: {} } }), home)).toBeUndefined();
});

test.each([
  [{}, '1', 'Flat'],
  [{ homeId: 2, homeName: 'Old name' }, '2', 'Villa'],
  [{ homeId: '3', homeName: 'Sold' }, '3', 'Sold'],
])('the record %j opens in home %s', (config, homeId, homeName) =>
  expect(startHome(config, { homeId: '1', homeName: 'Flat', homeList: [{ label: 'Villa', value: '2' }] })).toEqual({ homeId, homeName }),
);
