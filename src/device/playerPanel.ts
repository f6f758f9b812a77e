// What the page of a video player has, by its kind.
import type { Write } from '#/core/home/control';
import type { FunKey } from '#/service/funKey';
import type { DeviceRecord } from '#/service/records';
import { checkHasFun } from './funs';
import { sends, type RemoteKey } from './remoteKey';

type Player = Partial<DeviceRecord>;

/** The pages behind the glyphs at the foot. The first three are lists of films. */
export type PlayerTab = 'movies' | 'resources' | 'posters' | 'control' | 'numbers' | 'film' | 'playback' | 'functions' | 'loops' | 'files';

const hasAddress = ({ properties }: Player) => !!properties?.ip;

const tabs: Record<string, readonly PlayerTab[]> = {
  aimei_player: ['movies', 'control', 'numbers', 'film'],
  defaultplayer: ['resources', 'control', 'numbers', 'playback'],
  wdplayer: ['resources', 'control', 'numbers', 'playback'],
  zdplayer: ['posters', 'control', 'film'],
  teli_player: ['functions', 'loops', 'files'],
};
const usualTabs: readonly PlayerTab[] = ['control', 'numbers', 'playback'];

export function playerTabs(device: Player) {
  const { pageType = '' } = device;
  if (pageType !== 'common_player') return tabs[pageType] ?? usualTabs;
  const needs: Partial<Record<PlayerTab, FunKey>> = { numbers: 'no0', playback: 'playstatus' };
  return usualTabs.filter((tab) => !needs[tab] || checkHasFun(device, needs[tab]));
}

/** Codes of the digits from 0, of the key before the 0, and of the one after it. */
type NumberPad = { digits: readonly number[]; tenth: RemoteKey; last: RemoteKey | null };

const digits = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9];
const click = (code: number) => sends('keyclick', code);
const ok = (code: number): RemoteKey => ({ name: 'ok1', writes: click(code) });
const del = (writes: Write[]): RemoteKey => ({ name: 'delete', text: 'x', writes });

function numberPadOf(device: Player): NumberPad {
  const { pageType = '' } = device;
  switch (pageType) {
    case 'defaultplayer':
      return { digits, tenth: del(click(20)), last: ok(16) };
    case 'oppoplayer':
    case 'wdplayer':
      return { digits, tenth: { name: 'back', writes: click(15) }, last: ok(14) };
    case 'syplayer':
    case 'ygplayer':
      return { digits, tenth: ok(16), last: hasAddress(device) ? { text: '.', writes: click(30) } : null };
    default:
      return { digits: digits.map((digit) => digit + 7), tenth: del(click(67)), last: ok(23) };
  }
}

/** Twelve keys, row by row. An empty place is null. */
export function playerNumberKeys(device: Player): (RemoteKey | null)[] {
  const inOrder = [1, 2, 3, 4, 5, 6, 7, 8, 9] as const;
  if (device.pageType === 'common_player') {
    const digit = (each: 0 | (typeof inOrder)[number]): RemoteKey => ({ text: String(each), writes: sends(`no${each}`) });
    return [...inOrder.map(digit), del(sends('delete')), digit(0), { name: 'ok1', writes: sends('ok') }];
  }
  const { digits: codes, tenth, last } = numberPadOf(device);
  const digit = (each: number): RemoteKey => ({ text: String(each), writes: click(codes[each]!) });
  return [...inOrder.map(digit), tenth, digit(0), last];
}

/** The letters of a digit. */
export const lettersOf = ({ text = '' }: RemoteKey) => ['ABC', 'DEF', 'GHI', 'JKL', 'MNO', 'PQRS', 'TUV', 'WXYZ'][Number(text) - 2];

const longPressKinds = ['aimei_player', 'defaultplayer', 'wdplayer'];

/** What winding on or back writes when the left or right key is held, and when it is let go. */
export function holdWrites(device: Player, { name, writes }: RemoteKey, held: boolean): Write[] {
  if (name !== 'key_left' && name !== 'key_right') return [];
  const isLeft = name === 'key_left';
  const { pageType = '' } = device;
  if (pageType === 'common_player') return sends(isLeft ? 'long_left' : 'long_right', held);
  if (pageType === 'ygplayer' && hasAddress(device)) return click((isLeft ? 31 : 33) + (held ? 0 : 1));
  if (!longPressKinds.includes(pageType)) return [];
  return sends('longpress', JSON.stringify({ key: String(writes?.[0]?.value), state: String(held) }));
}
