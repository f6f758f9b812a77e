// The one player in every video player: what it plays is in `playinfo`, in the words of its kind.
import type { FunValues } from '#/service/records';
import { isOn, membersOf, numberOf, written, type Behaviour, type Step, type Write } from '../device/behaviour';
import { media } from '../device/media';
import { apps } from './uploads';
import { filmNamed, filmWith, partWith, type Film } from './catalogue';

type Fields = Record<string, unknown>;
/**
 * `seconds` counts from the start of the film, with fractions, whatever unit the device uses.
 */
type Running = { film: Film; part?: string; seconds: number; plays: boolean };

/**
 * How one kind of player writes its `playinfo` and how the film is found in it again. The film is
 * kept nowhere else, so `filmIn` must understand what `info` writes, or playing would lose its
 * film at the next step.
 */
type Dialect = {
  info: (running: Running) => object;
  filmIn: (playinfo: Fields) => Film | undefined;
  /** Units of `playpos` in a second. */
  perSecond: number;
  /** `playstatus` is 1 or 2 instead of a flag. */
  counted?: true;
};

/**
 * `byFile` undoes this: `Low Tide.mkv` leads back to the film Low Tide.
 */
const fileOf = ({ name }: Film) => `${name}.mkv`;
const byFile = ({ fileName }: Fields) => filmNamed(String(fileName).replace(/\.mkv$/, ''));
const playStatus = ({ plays }: Running) => (plays ? 1 : 2);

/**
 * For kinds without an entry below. They tell whether they play, but no film can be read back.
 */
const usual: Dialect = {
  info: (running) => ({ playStatus: playStatus(running) }),
  filmIn: () => undefined,
  perSecond: 1,
};

const dialects: Partial<Record<string, Dialect>> = {
  aimei_player: {
    info: (running) => ({
      id: running.film.id,
      playStatus: playStatus(running),
      duration: running.film.minutes * 60,
      playPosition: Math.floor(running.seconds),
    }),
    filmIn: ({ id }) => filmWith(id),
    perSecond: 1,
  },
  zdplayer: {
    // This kind counts in milliseconds, so 80 minutes are 4800000, and its status is a flag
    // instead of 1 or 2.
    info: ({ film, plays }) => ({ title: film.name, status: plays, duration: film.minutes * 60_000 }),
    filmIn: ({ title }) => filmNamed(title),
    perSecond: 1000,
  },
  defaultplayer: { ...usual, info: (running) => ({ fileName: fileOf(running.film), playStatus: playStatus(running) }), filmIn: byFile },
  wdplayer: {
    info: (running) => ({
      ...(running.part ? { mgid: running.part, movieType: 'mgtv' } : { fileName: fileOf(running.film), movieType: 'local' }),
      playStatus: playStatus(running),
    }),
    filmIn: (info) => partWith(info.mgid)?.film ?? byFile(info),
    perSecond: 1,
    counted: true,
  },
};

export const unitsInSecond = (pageType: string) => (dialects[pageType] ?? usual).perSecond;

/** What a play command starts, and where. */
function startedBy({ funNo, funVal }: Write): Omit<Running, 'plays'> | undefined {
  const value = membersOf(funVal);
  if (funNo === 'MGTVPLAY') {
    // The id holds film and episode: 2004 is the third episode of film 4.
    const part = partWith(value.cp_partid);
    return part && { film: part.film, part: String(value.cp_partid), seconds: 0 };
  }
  // Other writes start nothing and leave the running film alone.
  if (!['localposter', 'netposter', 'recordposter'].includes(funNo)) return undefined;
  // The files of one title have ids of their own, a thousand apart.
  const film = filmWith(Number(value.movieId ?? value.id ?? funVal) % 1000);
  // Without a known film nothing starts. The id is taken from `movieId`, then `id`, then the bare
  // value, and 2003 is a file of film 3.
  return film && { film, seconds: numberOf(Number(value.position)) };
}

const JUMP = 10;
/**
 * In seconds. A key with a space joins a function and its value, and is looked up for `zdplayer`
 * alone.
 */
const jumps: Record<string, number> = { quickback: -JUMP, quickforward: JUMP, 'keyclick 16': -JUMP, 'keyclick 17': JUMP };
const leftKeys = ['21', '14', '12'];

/** -1 while it winds back, 1 while it winds on. It winds until it is told that the key was let go. */
function windingAfter({ funNo, funVal }: Write, before: number) {
  if (funNo === 'long_left') return isOn(funVal) ? -1 : 0;
  if (funNo === 'long_right') return isOn(funVal) ? 1 : 0;
  // 31 and 33 start winding, 32 and 34 end it. Other clicks leave it as it was.
  if (funNo === 'keyclick') return { 31: -1, 33: 1, 32: 0, 34: 0 }[funVal] ?? before;
  if (funNo !== 'longpress') return before;
  const { key, state } = membersOf(funVal);
  if (state !== 'true') return 0;
  // A key that isn't listed as a left one winds on.
  return leftKeys.includes(String(key)) ? -1 : 1;
}

const WINDING_SPEED = 20;

/**
 * Works out the position after `ms` and then applies the write, if there is one. What must last
 * until the next step goes into `values` or `inner`.
 */
export const filmPlayer: Behaviour = (device, write, ms): Step => {
  const dialect = dialects[device.pageType] ?? usual;
  const { info, filmIn, perSecond, counted } = dialect;
  const values: FunValues = { ...media(device, write, ms).values };
  const before = membersOf(device.values.playinfo);
  const { winding = 0, restMs = 0 } = device.inner;
  const playing = (all: FunValues) => isOn(all.playstatus);

  let film = filmIn(before);
  let part = typeof before.mgid === 'string' ? before.mgid : undefined;
  // Taken from the state before the write, since `ms` passed under that state. Winding goes before
  // playing: half a second of it moves the film by 10 seconds, even when paused.
  const speed = winding * WINDING_SPEED || Number(playing(device.values));
  // With `playpos` 100 in seconds, 400 ms left over and 700 ms of playing, this is 101.1.
  let seconds = numberOf(device.values.playpos) / perSecond + (restMs + ms * speed) / 1000;

  if (write) {
    const started = startedBy(write);
    if (started) {
      // Replaces the position worked out above, which belonged to the film before.
      ({ film, part, seconds } = started);
      Object.assign(values, { playstatus: counted ? '1' : 'true', switch: 'true' });
    }
    // The value is in the units of the kind: 90000 is 90 seconds for `zdplayer`.
    if (write.funNo === 'playpos') seconds = numberOf(write.funVal) / perSecond;
    seconds += jumps[write.funNo] ?? (device.pageType === 'zdplayer' ? (jumps[`${write.funNo} ${write.funVal}`] ?? 0) : 0);
    // Returns early, so that no film is written back. The empty `inner` also ends any winding and
    // drops the leftover time.
    if (write.funNo === 'stop' || (device.pageType === 'zdplayer' && write.funNo === 'keyclick' && write.funVal === '9'))
      return { values: { ...values, playinfo: '{}', playpos: '0', playstatus: counted ? '0' : 'false' }, inner: {} };
    if (write.funNo === 'AppList') values.AppList = JSON.stringify(apps);
  }

  // Takes effect from the next step on; the time up to now was counted at the old speed.
  const wound = write ? windingAfter(write, winding) : winding;
  const plays = playing({ ...written(device, write), ...values });
  // A player that doesn't tell its film goes on saying whether it plays.
  if (!film) {
    // Compares the object itself, so `defaultplayer`, which is a copy of `usual` with changes,
    // doesn't count.
    if (dialect === usual && write?.funNo === 'playstatus') values.playinfo = JSON.stringify({ playStatus: plays ? 1 : 2 });
    return { values, inner: { winding: wound } };
  }
  const length = film.minutes * 60;
  // Winding or jumping can pass either end, so the position is held between the start and the
  // length.
  seconds = Math.min(Math.max(seconds, 0), length);
  // `playpos` holds whole units. What is cut off goes to `restMs`, or frequent short steps would
  // lose time: 101.1 seconds become 101 and 100 ms.
  const units = Math.floor(seconds * perSecond);
  if (seconds >= length) values.playstatus = counted ? '2' : 'false';
  return {
    values: { ...values, playpos: String(units), playinfo: JSON.stringify({ ...before, ...info({ film, part, seconds, plays }) }) },
    inner: { winding: wound, restMs: (seconds - units / perSecond) * 1000 },
    again: plays && seconds < length ? (length - seconds) * 1000 : undefined,
    endless: true,
  };
};
