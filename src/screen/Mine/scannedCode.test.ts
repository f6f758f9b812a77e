import { expect, test } from 'vitest';
import { readCode, withQuery } from './scannedCode';

const page = 'https://home.example/appwap/scanAuthCode';

test.each([
  [page, { kind: 'webLogin' }],
  [`${page}?code=1`, { kind: 'webLogin' }],
  ['https://other.example/appwap/scanAuthCode?code=1', { kind: 'webPage' }],
  ['https://home.example.other.example/appwap/scanAuthCode', { kind: 'webPage' }],
  ['http://home.example/appwap/scanAuthCode', { kind: 'webPage' }],
  [`${page}/../redirect?to=1`, { kind: 'webPage' }],
  [`https://other.example/?next=${page}&panelId=1`, { kind: 'webPage' }],
  ['{"panelId":7,"panelName":"Fan","version":2}', { kind: 'panel', panel: { panelId: '7', panelName: 'Fan', version: 2 } }],
  ['{"panelId":""}', { kind: 'panel' }],
  ['{"panelId":"../../files"}', { kind: 'panel' }],
  ['panelId=7', { kind: 'panel' }],
  ['vq://invite_family_member/a/b', { kind: 'invitation', code: 'a/b' }],
  ['vq://invite_family_member', { kind: 'invitation', code: 'vq://invite_family_member' }],
  ['{"name":"Fan"}', { kind: 'text' }],
])('%s', (text, expected) => expect(readCode(text, page)).toEqual(expected));

test.each([
  [page, `${page}?token=a%26b&lan=en`],
  [`${page}?code=1`, `${page}?code=1&token=a%26b&lan=en`],
  [`${page}?code=1#top`, `${page}?code=1&token=a%26b&lan=en#top`],
])('the login joins the query of %s', (url, expected) => expect(withQuery(url, { token: 'a&b', lan: 'en' })).toBe(expected));
