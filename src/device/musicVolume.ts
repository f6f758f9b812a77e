// The volume of a music host: one level in `vol`, or one for each zone in `regionvol`.
import { checkParseInt, checkParseJson, checkTrueOrFalse, within } from '#/core/format/check';
import type { Write } from '#/core/home/control';
import type { FunValMap } from '#/core/home/values';
import type { GlyphName } from '#/img/glyph';
import { checkHasFun, getDeviceFunConfig } from './funs';
import { musicKind, type MusicHost } from './musicKinds';

type Limits = { min: number; max: number };

/** The function that is read, gives the range, and is written. */
export const volumeFun = (device: MusicHost) => (!musicKind(device).noZones && checkHasFun(device, 'regionvol') ? 'regionvol' : 'vol');

export const hasVolume = (device: MusicHost) => checkHasFun(device, volumeFun(device));

export const hasTwoZones = (device: MusicHost) => volumeFun(device) === 'regionvol' && checkParseInt(device.properties?.area_num) === 2;

export const volumeOf = (device: MusicHost, values: FunValMap, zone = 1) =>
  checkParseInt(volumeFun(device) === 'vol' ? values.vol : checkParseJson(values.regionvol)[zone]);

export function volumeRange(device: MusicHost): Limits {
  const { minVal, maxVal } =
    volumeFun(device) === 'vol'
      ? (getDeviceFunConfig(device, 'vol') ?? {})
      : { minVal: device.properties?.vol_min, maxVal: device.properties?.vol_max };
  return { min: checkParseInt(minVal), max: checkParseInt(maxVal, musicKind(device).loudest ?? 100) };
}

export const isMuted = (device: MusicHost, values: FunValMap) => checkHasFun(device, 'mute') && checkTrueOrFalse(values.mute);

export function getVolIconName(device: MusicHost, values: FunValMap, volume = checkParseInt(values.vol)): GlyphName {
  if (isMuted(device, values)) return 'list_block_music_vol_mute';
  return volume === 0 ? 'list_block_music_vol' : volume > 50 ? 'list_block_music_vol_add' : 'list_block_music_vol_medium';
}

/** The host is sent only the zone that changes, and the store keeps the others. */
export function changeVolume(device: MusicHost, values: FunValMap, volume: number, zone = 1): Write[] {
  if (volumeFun(device) === 'vol') return [{ funNo: 'vol', value: volume, hold: true }];
  return changeZone(values, zone, volume);
}

/** The volume of each zone, by its number or name. */
export const zonesOf = (regionvol: string): Record<string, number> =>
  Object.fromEntries(Object.entries(checkParseJson(regionvol)).map(([zone, volume]) => [zone, checkParseInt(volume)]));

/** Zones have numbers, or names of their own. */
export function changeZone(values: FunValMap, zone: number | string, volume: number): Write[] {
  const changed = { [zone]: String(volume) };
  return [
    { funNo: 'regionvol', value: JSON.stringify({ ...checkParseJson(values.regionvol), ...changed }), storeOnly: true },
    { funNo: 'regionvol', value: JSON.stringify(changed), sendOnly: true },
  ];
}

/** Ten louder or quieter, as far as the host goes. */
export const stepVolume = (device: MusicHost, values: FunValMap, direction: 1 | -1) =>
  within(volumeOf(device, values) + 10 * direction, volumeRange(device));

/** The level after a press of a volume key. On a wide range the steps grow with the level. */
export function levelAfterKey(level: number, direction: 1 | -1, limits: Limits) {
  const step = limits.max >= 100 && limits.min <= 0 ? 1 + [5, 15, 35, 60].filter((threshold) => level > threshold).length : 1;
  return within(level + step * direction, limits);
}
