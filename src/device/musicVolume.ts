// The volume of a music host: that of the whole host in `vol`, and one for each zone in `regionvol`.
import { checkParseInt, checkParseJson, checkTrueOrFalse, within } from '#/core/format/check';
import type { Write } from '#/core/home/control';
import type { FunValMap } from '#/core/home/values';
import type { GlyphName } from '#/img/glyph';
import { checkHasFun, getDeviceFunConfig } from './funs';
import { musicKind, type MusicHost } from './musicKinds';

type Limits = { min: number; max: number };

const hasZones = (device: MusicHost) => musicKind(device).zones !== 'never' && checkHasFun(device, 'regionvol');

/** Without a zone it is the volume of the whole host, which one that lacks `vol` keeps for its first zone. */
const volumeFun = (device: MusicHost, zone?: number) =>
  hasZones(device) && (zone !== undefined || !checkHasFun(device, 'vol')) ? 'regionvol' : 'vol';

export const hasVolume = (device: MusicHost) => checkHasFun(device, volumeFun(device));

/** The zones that the volume sheet sets one by one. With none it sets the whole host, as it does until the host has reported its zones. */
export function volumeZones(device: MusicHost, values: FunValMap): number[] {
  const isReported = Object.keys(checkParseJson(values.regionvol)).length > 0;
  if (!hasZones(device) || (!isReported && checkHasFun(device, 'vol'))) return [];
  if (checkParseInt(device.properties?.area_num) === 2) return [1, 2];
  return musicKind(device).zones === 'always' ? [1] : [];
}

export const volumeOf = (device: MusicHost, values: FunValMap, zone?: number) =>
  checkParseInt(volumeFun(device, zone) === 'vol' ? values.vol : checkParseJson(values.regionvol)[zone ?? 1]);

export function volumeRange(device: MusicHost, zone?: number): Limits {
  const { minVal, maxVal } =
    volumeFun(device, zone) === 'vol'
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
export function changeVolume(device: MusicHost, values: FunValMap, volume: number, zone?: number): Write[] {
  if (volumeFun(device, zone) === 'vol') return [{ funNo: 'vol', value: volume, hold: true }];
  return changeZone(values, zone ?? 1, volume);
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
