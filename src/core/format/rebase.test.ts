import { expect, test } from 'vitest';
import { rebase } from './rebase';

const lamp = { uuid: 'lamp', name: 'Lamp' };
const blind = { uuid: 'blind', name: 'Blind' };
const oven = { uuid: 'oven', name: 'Oven' };

test.each<[what: string, opened: unknown, edited: unknown, newest: unknown, saved: unknown]>([
  ['ids are added and removed', ['a', 'b'], ['b', 'c'], ['a', 'b', 'd'], ['b', 'd', 'c']],
  ['what both add is there once', ['a'], ['a', 'b'], ['a', 'b', 'c'], ['a', 'b', 'c']],
  ['what another phone removed stays away', ['a', 'b'], ['a', 'b', 'c'], ['b'], ['b', 'c']],
  ['alone, the user decides the order, too', ['a', 'b'], ['b', 'a'], ['a', 'b'], ['b', 'a']],
  [
    'other fields keep their newest value',
    { name: 'A', delay: 1 },
    { name: 'B', delay: 1 },
    { name: 'A', delay: 2 },
    { name: 'B', delay: 2 },
  ],
  ['of one value, the user decides', { name: 'A' }, { name: 'B' }, { name: 'C' }, { name: 'B' }],
  ['a list that was absent', {}, { list: [lamp] }, { list: [oven] }, { list: [oven, lamp] }],
  [
    'rows inside rows',
    { modes: [{ mode: 1, delay: 5, devices: [lamp, blind] }] },
    { modes: [{ mode: 1, delay: 9, devices: [lamp] }] },
    { modes: [{ mode: 1, delay: 5, devices: [{ ...lamp, name: 'Spot' }, blind, oven] }] },
    { modes: [{ mode: 1, delay: 9, devices: [{ ...lamp, name: 'Spot' }, oven] }] },
  ],
  [
    'a row that the user changed outlasts its removal',
    [lamp, blind],
    [lamp, { ...blind, name: 'Shade' }],
    [],
    [{ ...blind, name: 'Shade' }],
  ],
  ['rows without a name of their own are one value', [{ hour: 1 }], [{ hour: 2 }], [{ hour: 1 }, { hour: 7 }], [{ hour: 2 }]],
])('%s', (_, opened, edited, newest, saved) => expect(rebase({ opened, edited, newest }, ['uuid', 'mode'])).toEqual(saved));
