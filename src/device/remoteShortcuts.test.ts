/*
 * Checks the shortcut buttons of TVs and players: which ones a page type begins with, which ones a
 * device is offered, and what a press writes. The last table covers the codes of the direction
 * pad. Buttons and devices are built by small helpers, and results are joined to text so that
 * order counts.
 */
import { expect, test } from 'vitest';
import type { FunKey } from '#/service/funKey';
import { directionKeys } from './remoteKey';
import { firstShortcuts, offeredShortcuts, shortcutId, shortcutWrites } from './remoteShortcuts';

/**
 * Returns the key itself, so names can be compared without any language.
 */
const t = (key: string) => key;
const funList = (...funNos: FunKey[]) => funNos.map((funNo) => ({ funNo, canControl: true }));
/**
 * The value is text, as in "true", even where a press writes a boolean.
 */
const button = (btnKey: string, btnVal = 'true') => ({ btnType: 1, btnKey, btnVal, btnName: '' });

// An id is the function followed directly by its value: `keyclick` with "006" gives `keyclick006`.
test.each([
  ['sonytv', 'keyclick006 keyclick129 keyclick030 keyclick031 keyclick008 mutetrue switchtrue'],
  ['sonytv_tcp', 'keyclick006 keyclick129 keyclick030 keyclick031 keyclick008 apptrue switchtrue'],
  ['samsung_tv', 'keyclick0 keyclick1 keyclick34 keyclick35 keyclick8 keyclick26 switchtrue'],
  ['aimei_player', 'keyclick3 keyclick82 volplustrue volsubtrue keyclick4 mutetrue swithsublisttrue keyclick170'],
  ['zdplayer', 'keyclick1 keyclick26 keyclick14 keyclick15 keyclick0 switchtrue keyclick13'],
  ['teli_player', 'switchtrue switchfalse restarttrue restart_apptrue'],
  ['hisense_tv', ''],
])('%s begins with its own buttons', (pageType, ids) => {
  expect(firstShortcuts({ pageType }, t).map(shortcutId).join(' ')).toBe(ids);
});

// Buttons for functions that the device lacks are left out, and one function can bring two, as
// `mute` does. `swithsub` brings none for the unknown kind.
test('a device is offered the buttons whose functions it has, and an unknown kind those of the common player', () => {
  const offered = (pageType: string, ...funNos: FunKey[]) => offeredShortcuts({ pageType, funList: funList(...funNos) }, t).map(shortcutId);
  expect(offered('wdplayer', 'mute', 'app')).toEqual(['mutetrue', 'mutefalse', 'apptrue']);
  expect(offered('sonytv_tcp', 'app', 'switch')).toEqual(['switchtrue']);
  expect(offered('unknown', 'volplus', 'swithsub')).toEqual(['volplustrue']);
  const [mute] = offeredShortcuts({ pageType: 'wdplayer', funList: funList('mute') }, t);
  expect(mute).toMatchObject({ uuid: 'mutetrue', name: 'mute', btnName: 'mute' });
});

// Under the TV rules `switch` and `mute` toggle the stored state, whatever the button says. Under
// the player rules the button's own value goes out, so a muted player is still sent mute=true.
// `keyclick` passes on a TV without being in its list.
test.each([
  ['tv', 'switch', 'true', { switch: 'true' }, 'switch=false'],
  ['tv', 'mute', 'true', { mute: 'true' }, 'mute=false'],
  ['tv', 'volplus', 'true', {}, ''],
  ['tv', 'keyclick', '006', {}, 'keyclick=006'],
  ['player', 'switch', 'true', {}, 'switch=true'],
  ['player', 'switch', 'false', {}, 'switch=false'],
  ['player', 'mute', 'true', { mute: 'true' }, 'mute=true'],
  ['player', 'warehouse', 'false', {}, 'warehouse=false'],
  ['player', 'pure_audio', 'true', {}, undefined],
] as const)('a %s button for %s=%s, with %j, writes %j', (rules, btnKey, btnVal, values, written) => {
  const device = { funList: funList('switch', 'mute', 'warehouse', 'volplus') };
  const writes = shortcutWrites(rules, button(btnKey, btnVal), device, values);
  // The optional chaining keeps undefined, the result for `pure_audio`, which the device lacks,
  // apart from an empty list of writes.
  expect(writes?.map(({ funNo, value }) => `${funNo}=${value}`).join(' ')).toBe(written);
});

// Compares the writes themselves, which also pins that the text "true" goes out as a boolean.
test('a switch that only reports can be pressed on a player, and not on a TV', () => {
  const device = { funList: [{ funNo: 'switch', canControl: false }] };
  expect(shortcutWrites('tv', button('switch'), device, {})).toEqual([]);
  expect(shortcutWrites('player', button('switch'), device, {})).toEqual([{ funNo: 'switch', value: true }]);
});

// In the order centre, up, down, left, right. `wdplayer` has no codes of its own and shows the
// usual ones.
test.each([
  ['sonytv', 'keyclick 013 009 010 012 011'],
  ['common_player', 'ok up down left right'],
  ['wdplayer', 'keyclick 14 10 11 12 13'],
])('the direction keys of a %s', (pageType, codes) => {
  const writes = Object.values(directionKeys(pageType)).flatMap((key) => key.writes ?? []);
  // With `keyclick` the value tells the keys apart. Otherwise the function does, since its value
  // is just true.
  const parts = writes.map(({ funNo, value }) => (funNo === 'keyclick' ? value : funNo));
  expect(`${writes[0]?.funNo === 'keyclick' ? 'keyclick ' : ''}${parts.join(' ')}`).toBe(codes);
});
