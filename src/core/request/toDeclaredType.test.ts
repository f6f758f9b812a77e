import { expect, test } from 'vitest';
import { toDeclaredType } from './toDeclaredType';

const member = { memberId: 7, memberName: 'Ann', admin: 'false', authLevel: '1', tel: null, joinDate: '2026-01-02', badge: 3 };

test.each([
  [
    'numbers, flags and texts, with an empty text for a missing one; an unknown field stays',
    'FamilyMember',
    member,
    { memberId: '7', memberName: 'Ann', admin: false, authLevel: 1, tel: '', joinDate: '2026-01-02', badge: 3 },
  ],
  [
    'a word or an empty text for a number, which counts as missing',
    'LightConfigDTO',
    { minTemp: 'low', maxTemp: '', canSetTempRange: 1 },
    { minTemp: undefined, maxTemp: undefined, canSetTempRange: true },
  ],
  [
    'a type that contains itself',
    'CityNode',
    { label: 'A', value: 1, children: [{ label: 'B', value: 2 }] },
    { label: 'A', value: '1', children: [{ label: 'B', value: '2' }] },
  ],
  [
    'rows of two forms',
    'SceneTemplateTimeItem',
    { assignDates: ['1 May', { timeStart: 501 }] },
    { assignDates: ['1 May', { timeStart: '501' }] },
  ],
  [
    'a row without its number, which is kept, and nothing is made up',
    '/kavra/queryTimedConfig',
    [{ timerNumber: 1 }],
    [{ timerNumber: 1 }],
  ],
  ['a table', 'SecurityRecord', { timeMap: { '1': { confirmDefendTime: '30' } } }, { timeMap: { '1': { confirmDefendTime: 30 } } }],
])('converts %s', (_, name, given, expected) => {
  expect(toDeclaredType(name, given)).toStrictEqual(expected);
});

test.each([
  ['an empty record, if nothing has to be in it', '/home/getLayerManageList', {}],
  ['a record with its flags off and its lists empty', '/category/getSelfImgListDTO', { canEdit: false, imgs: [] }],
  ['an empty list', '/home/getSonosClipMusicList', []],
  ['nothing, where the type says so', '/host/getHostDetailInfo', undefined],
])('an answer that never came is %s', (_, path, expected) => {
  expect(toDeclaredType(path, undefined)).toStrictEqual(expected);
});

test.each([
  ['/home/getHomeForm', undefined, 'homeName: the text is missing'],
  ['/home/getFamilyHomeManageList', { lst: 'none' }, 'lst: no list'],
  ['/home/getFamilyHomeManageList', { lst: ['none'] }, 'lst: no record'],
])('%s can make nothing of %j', (path, given, fault) => {
  expect(() => toDeclaredType(path, given)).toThrow(fault);
});
