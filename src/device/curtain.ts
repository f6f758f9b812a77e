// What curtains, blinds, screens and windows mean.
import { checkParseFloat, checkParseInt, isNumber, within } from '#/core/format/check';
import type { Write } from '#/core/home/control';
import type { FunValMap } from '#/core/home/values';
import type { GlyphName } from '#/img/glyph';
import type { DeviceRecord } from '#/service/records';
import { checkHasFun, checkHasFunValidVal } from './funs';
import { kindOf } from './kinds';

type Device = Partial<DeviceRecord>;

/** Up opens and down closes. */
const statusOf = { pause: 0, open: 1, up: 1, close: 2, down: 2 };

export type Move = keyof typeof statusOf;

/** The device ids of a double curtain's halves. */
export type Halves = Partial<Record<1 | 2, string>>;

export const isDoubleCurtain = (device: Device) => device.pageType === 'double_curtain';

/** The devices that take a curtain's commands, each once. A double curtain has no motor of its own. */
export const motorsOf = (device: Device, halves: Halves = {}) =>
  [...new Set(isDoubleCurtain(device) ? [halves[1], halves[2]] : [device.uuid])].flatMap((deviceId) => deviceId || []);

/**
 * What a tap on a button writes. A day-and-night curtain has a status and a position for each layer. A move cancels the way to a position
 * that was set before.
 */
export function moveWrites(move: Move, layer?: 'day' | 'night'): Write[] {
  const prefix = layer ? (`${layer}_` as const) : '';
  return [{ funNo: `${prefix}status`, value: statusOf[move], cancels: `${prefix}position` }];
}

const layersOf = (device: Device) => (device.pageType === 'daynightcurtain' ? (['day', 'night'] as const) : [undefined]);

export const curtainCommand = (device: Device, move: Move, halves?: Halves) =>
  motorsOf(device, halves).map((deviceId) => ({ deviceId, writes: layersOf(device).flatMap((layer) => moveWrites(move, layer)) }));

/** Whether a `status` value stands for this move. A missing one counts as paused. */
export const isMoving = (status: string | undefined, move: Move) => checkParseInt(status) === statusOf[move];

// prettier-ignore
const sideways = [
  'defaulthorcurtain', 'anglehorcurtain', 'noposhorcurtain', 'double_curtain',
  'yhj_win', 'win_in_case', 'win_out_case', 'win_hor', 'win_slide', 'upper_roller_shade',
];

/** The buttons of its tile, from left to right. */
export function movesOf(device: Device): Move[] {
  const name = device.pageType ?? '';
  if (name === 'daynightcurtain' || name === 'window_screen') return [];
  const pauses = kindOf(name).body === 'window' || isDoubleCurtain(device) || checkHasFunValidVal(device, 'status', 0);
  const pause: Move[] = pauses ? ['pause'] : [];
  if (name === 'sr_curtain') return ['up', ...pause, 'down'];
  return sideways.includes(name) ? ['close', ...pause, 'open'] : ['down', ...pause, 'up'];
}

/** The buttons of a room's quick control, which also serves the kinds whose tile has none. */
export function quickMovesOf(device: Device): Move[] {
  const moves = movesOf(device);
  // Here closing comes first for every kind.
  if (moves.length > 0) return moves[0] === 'up' ? [...moves].reverse() : moves;
  const pauses = checkHasFunValidVal(device, 'status', 0) || checkHasFunValidVal(device, 'day_status', 0);
  return pauses ? ['down', 'pause', 'up'] : ['down', 'up'];
}

/** A closed share in per cent. What no curtain can report is shown as the nearer end, and what is no number as open. */
export const closedShare = (position: string | undefined) => within(checkParseFloat(position), { min: 0, max: 100 });

/** The position as the user wants to read it: how far the curtain is closed, or how far it is open, by a setting of the device. */
export const positionOf = (device: Device, { position }: FunValMap) =>
  checkHasFun(device, 'position') && isNumber(position) ? positionReading(device, position) : undefined;

export function positionReading(device: Device, position: string | undefined) {
  const closed = closedShare(position);
  return device.properties?.position_show_mode === '0'
    ? { side: 'open' as const, percent: 100 - Math.trunc(closed) }
    : { side: 'closed' as const, percent: closed };
}

export function curtainGlyph(device: Device): GlyphName {
  if (device.pageType === 'elecscreen') return 'list_block_screen';
  const variant = device.openId?.toLowerCase() || 'ver1';
  if (variant === 'hor1') return 'list_block_horcurtain';
  return variant === 'ver1' ? 'list_block_blinds_curtain' : 'list_block_vercurtain';
}
