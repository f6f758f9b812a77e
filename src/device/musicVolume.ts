// The volume of a music host: one level in `vol`, or one for each zone in `regionvol`.
import { checkParseInt, checkParseJson, checkTrueOrFalse, within } from '#/core/format/check';
import type { Write } from '#/core/home/control';
import type { FunValMap } from '#/core/home/values';
import type { GlyphName } from '#/img/glyph';
import { checkHasFun, getDeviceFunConfig } from './funs';
import { musicKind, type MusicHost } from './musicKinds';

type Limits = { min: number; max: number };

export const hasZones = (device: MusicHost) => !musicKind(device).noZones && checkHasFun(device, 'regionvol');

export const hasVolume = (device: MusicHost) => checkHasFun(device, 'vol') || hasZones(device);

/** A host with zones is sent its volume as that of the first one. It is also read from there, but from `vol` until the host has told its zones. */
const isInVol = (device: MusicHost, values: FunValMap, zone: number) =>
  !hasZones(device) || (zone === 1 && checkHasFun(device, 'vol') && checkParseJson(values.regionvol)[zone] == null);

/** The zones among which the volume sheet lets the user choose: those of a host that has two and has told them. */
export const volumeZones = (device: MusicHost, values: FunValMap) =>
  !isInVol(device, values, 1) && checkParseInt(device.properties?.area_num) === 2 ? [1, 2] : [];

export const volumeOf = (device: MusicHost, values: FunValMap, zone = 1) =>
  checkParseInt(isInVol(device, values, zone) ? values.vol : checkParseJson(values.regionvol)[zone]);

export function volumeRange(device: MusicHost, loudest = musicKind(device).loudest ?? 100): Limits {
  const { minVal, maxVal } = getDeviceFunConfig(device, 'vol') ?? {};
  const { vol_min, vol_max } = (hasZones(device) && device.properties) || {};
  return { min: checkParseInt(vol_min, checkParseInt(minVal)), max: checkParseInt(vol_max, checkParseInt(maxVal, loudest)) };
}

export const isMuted = (device: MusicHost, values: FunValMap) => checkHasFun(device, 'mute') && checkTrueOrFalse(values.mute);

export function getVolIconName(device: MusicHost, values: FunValMap, volume = volumeOf(device, values)): GlyphName {
  if (isMuted(device, values)) return 'list_block_music_vol_mute';
  if (volume === 0) return 'list_block_music_vol';
  return volume > 50 ? 'list_block_music_vol_add' : 'list_block_music_vol_medium';
}

export function changeVolume(device: MusicHost, values: FunValMap, volume: number, zone = 1): Write[] {
  if (!isInVol(device, values, zone)) return changeZone(values, zone, volume);
  const vol: Write = { funNo: 'vol', value: volume, hold: true };
  return hasZones(device) ? [{ ...vol, storeOnly: true }, sendZone(zone, volume)] : [vol];
}

/** Until the host reports the new level, its late reports of earlier ones are held back, for the next press counts from the new one. */
const sendZone = (zone: number | string, volume: number): Write => ({
  funNo: 'regionvol',
  value: JSON.stringify({ [zone]: String(volume) }),
  hold: (reported) => checkParseInt(checkParseJson(reported)[zone], -1) === volume,
  sendOnly: true,
});

/** The volume of each zone, by its number or name. */
export const zonesOf = (regionvol: string): Record<string, number> =>
  Object.fromEntries(Object.entries(checkParseJson(regionvol)).map(([zone, volume]) => [zone, checkParseInt(volume)]));

/** Zones have numbers, or names of their own. The host is sent only the one that changes, and the store keeps the others. */
export const changeZone = (values: FunValMap, zone: number | string, volume: number): Write[] => [
  { funNo: 'regionvol', value: JSON.stringify({ ...checkParseJson(values.regionvol), [zone]: String(volume) }), storeOnly: true },
  sendZone(zone, volume),
];

/** Ten louder or quieter, as far as the host goes. */
export const stepVolume = (device: MusicHost, values: FunValMap, direction: 1 | -1) =>
  within(volumeOf(device, values) + 10 * direction, volumeRange(device));

/** The level after a press of a volume key. On a wide range the steps grow with the level. */
export function levelAfterKey(level: number, direction: 1 | -1, limits: Limits) {
  const isWide = limits.max >= 100 && limits.min <= 0;
  const step = isWide ? 1 + [5, 15, 35, 60].filter((threshold) => level > threshold).length : 1;
  return within(level + step * direction, limits);
}
