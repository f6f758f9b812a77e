// The one player in every music host. Its queue and its place in it are the device's `inner` state; position and mode are its values.
import type { FunValues } from '#/service/records';
import { isOn, membersOf, numberOf, written, type Behaviour, type State } from '../device/behaviour';
import { media } from '../device/media';
import { sheets, songs } from './catalogue';
import { dialectOf, type Choice } from './dialects';
import { largeCommands } from './largeCommands';

export type Place = { sheet: number; track: number };

export const placeOf = ({ inner: { sheet = 0, track = 0 } }: State): Place => ({ sheet, track });
export const queueOf = (device: State) => sheets[placeOf(device).sheet]!;
const songAt = ({ sheet, track }: Place) => sheets[sheet]!.songs[track]!;
export const songOf = (device: State) => songAt(placeOf(device));

export function songValues(pageType: string, song = songs[0]!): FunValues {
  const dialect = dialectOf(pageType);
  return { [dialect.songFun]: JSON.stringify(dialect.song(song)) };
}

/** Undefined for a song or sheet that doesn't exist. A song outside the queue plays from the sheet of all songs. */
function placeFor({ sheetId, songId }: Choice, now: Place): Place | undefined {
  const sheet = sheetId === undefined ? now.sheet : Number(sheetId) - 1;
  if (!sheets[sheet]) return undefined;
  if (songId === undefined) return sheetId === undefined ? undefined : { sheet, track: 0 };
  return [sheet, 2]
    .map((each) => ({ sheet: each, track: sheets[each]!.songs.findIndex(({ id }) => id === Number(songId)) }))
    .find(({ track }) => track >= 0);
}

export const player: Behaviour = (device, write, ms) => {
  const { position, seekPerSecond, modes, select } = dialectOf(device.pageType);
  const [positionFun, perSecond] = position;
  const values = { ...media(device, write, ms).values };
  const before = placeOf(device);
  let place = before;
  let seconds = numberOf(device.values[positionFun]) / perSecond + ((device.inner.restMs ?? 0) + ms) / 1000;

  function go(to: Place | undefined) {
    if (to) [place, seconds] = [to, 0];
    return to;
  }
  function step(by: number) {
    const { length } = sheets[place.sheet]!.songs;
    go({ ...place, track: (place.track + length * 7 + (device.values.playmode === modes.random ? 7 * by : by)) % length });
  }

  if (seconds >= songAt(place).duration - 0.001) step(device.values.playmode === modes.single ? 0 : 1);

  const { funNo = '', funVal = '' } = write ?? {};
  const skipped = { next: 1, prev: -1, skip: funVal === '1' ? -1 : 1 }[funNo];
  if (skipped) step(skipped);
  if (funNo === positionFun) seconds = numberOf(funVal) / (seekPerSecond ?? perSecond);
  if (funNo === 'musicselect' && go(select && placeFor(select(membersOf(largeCommands(device).get(funVal) ?? funVal)), place)))
    Object.assign(values, { playstatus: 'true', switch: 'true' });
  if (funNo === 'regionvol') values.regionvol = JSON.stringify({ ...membersOf(device.values.regionvol), ...membersOf(funVal) });

  if (place !== before) Object.assign(values, songValues(device.pageType, songAt(place)));
  const units = Math.floor(seconds * perSecond);
  values[positionFun] = String(units);
  const plays = isOn({ ...written(device, write), ...values }.playstatus);
  return {
    values,
    inner: { ...place, restMs: (seconds - units / perSecond) * 1000 },
    again: plays ? Math.max(1, (songAt(place).duration - seconds) * 1000) : undefined,
    endless: true,
  };
};
