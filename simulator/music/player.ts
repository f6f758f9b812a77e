// The one player in every music host. Its queue and its place in it are the device's `inner` state; position and mode are its values. Once a
// host has been asked or operated, it plays on by itself, and reports its position when asked.
import type { ByFun } from '#/service/funKey';
import type { FunValues } from '#/service/records';
import { text } from '../cloud/handler';
import { isOn, membersOf, numberOf, written, type Behaviour, type State } from '../device/behaviour';
import { media } from '../device/media';
import { sheets, songs, type Song } from './catalogue';
import { dialectOf, type Choice } from './dialects';
import { largeCommands } from './largeCommands';
import { shelfOf } from './shelf';

export type Place = { sheet: number; track: number };

/** In place of a sheet's index: the queue that the host keeps by itself. */
const OWN_QUEUE = -1;

const sheetAt = (device: State, sheet: number) => (sheet === OWN_QUEUE ? { id: 0, songs: shelfOf(device).queue } : sheets[sheet]);

export const placeOf = ({ inner: { sheet = 0, track = 0 } }: Pick<State, 'inner'>): Place => ({ sheet, track });
export const queueOf = (device: State) => sheetAt(device, placeOf(device).sheet)!;
const songAt = (device: State, { sheet, track }: Place) => sheetAt(device, sheet)!.songs[track]!;
export const songOf = (device: State, inner = device.inner) => songAt(device, placeOf({ inner }));

export function songValues(pageType: string, song = songs[0]!): FunValues {
  const { songFun, lengthFun, song: say } = dialectOf(pageType);
  return { [songFun]: JSON.stringify(say(song)), ...(lengthFun && { [lengthFun]: String(song.duration) }) };
}

/** Undefined for a song or sheet that doesn't exist. A song outside the queue plays from the sheet of all songs. */
function placeFor(device: State, { sheetId, songId, songs: own }: Choice, now: Place): Place | undefined {
  if (own) {
    if (own.length === 0) return undefined;
    shelfOf(device).queue = [...own];
    return { sheet: OWN_QUEUE, track: Math.max(0, indexOf(own, songId)) };
  }
  const sheet = sheetId === undefined ? now.sheet : Number(sheetId) - 1;
  if (!sheetAt(device, sheet)) return undefined;
  if (songId === undefined) return sheetId === undefined ? undefined : { sheet, track: 0 };
  return [sheet, 2].map((each) => ({ sheet: each, track: indexOf(sheetAt(device, each)!.songs, songId) })).find(({ track }) => track >= 0);
}

const indexOf = (all: readonly Song[], songId: unknown) => all.findIndex(({ id }) => id === Number(songId));

export const player: Behaviour = (device, write, ms) => {
  const { position, seekPerSecond, modes, inputs = {}, select, operate } = dialectOf(device.pageType);
  const [positionFun, perSecond] = position;
  const values = { ...media(device, write, ms).values };
  const before = placeOf(device);
  let place = before;
  let seconds = numberOf(device.values[positionFun]) / perSecond + ((device.inner.restMs ?? 0) + ms) / 1000;

  function go(to: Place | undefined) {
    if (!to) return false;
    place = to;
    seconds = 0;
    return true;
  }
  function step(by: number) {
    const { length } = sheetAt(device, place.sheet)!.songs;
    const jump = device.values.playmode === modes.random ? 7 * by : by;
    // `length * 7` keeps the sum positive on the way back.
    go({ ...place, track: (place.track + length * 7 + jump) % length });
  }

  const { funNo = '', funVal = '' } = write ?? {};
  const selects = funNo === 'musicselect' || funNo === 'selectsong';
  const input = !selects && inputs[written(device, write).source ?? ''];
  if (input) return { values: { ...values, [dialectOf(device.pageType).songFun]: JSON.stringify(input) }, inner: device.inner };

  if (seconds >= songAt(device, place).duration - 0.001) step(device.values.playmode === modes.single ? 0 : 1);

  const skips: ByFun<number> = { next: 1, prev: -1, skip: funVal === '1' ? -1 : 1 };
  const skipped = funNo && skips[funNo];
  if (skipped) step(skipped);
  if (funNo === positionFun) seconds = numberOf(funVal) / (seekPerSecond ?? perSecond);
  // A scene keeps the reference of a large command in an object.
  const reference = membersOf(funVal).resourceId ?? funVal;
  const command = membersOf(largeCommands(device).get(text(reference)) ?? funVal);
  const now = { songs: sheetAt(device, place.sheet)!.songs, track: place.track, shelf: shelfOf(device) };
  const choice = selects && select?.(command, now, funVal);
  if (choice && go(placeFor(device, choice, place))) {
    Object.assign(values, { playstatus: 'true', switch: 'true' });
    if (inputs[device.values.source ?? '']) values.source = '1';
  }
  if (funNo === 'musiclistop' || funNo === 'playfav') {
    const changed = operate?.(command, now);
    if (changed?.length) {
      now.shelf.queue = [...changed];
      const kept = changed.indexOf(now.songs[now.track]!);
      if (kept < 0) seconds = 0;
      place = { sheet: OWN_QUEUE, track: kept < 0 ? Math.min(now.track, changed.length - 1) : kept };
    }
  }
  if (funNo === 'regionvol') values.regionvol = JSON.stringify({ ...membersOf(device.values.regionvol), ...membersOf(funVal) });

  if (place !== before) Object.assign(values, songValues(device.pageType, songAt(device, place)));
  const units = Math.floor(seconds * perSecond);
  values[positionFun] = String(units);
  const plays = isOn({ ...written(device, write), ...values }.playstatus);
  return {
    values,
    inner: { ...place, restMs: (seconds - units / perSecond) * 1000 },
    again: plays ? Math.max(1, (songAt(device, place).duration - seconds) * 1000) : undefined,
    endless: true,
  };
};
