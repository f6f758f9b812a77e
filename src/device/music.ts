// Music hosts: whether they play, and what their buttons send. What they play is in `musicInfo.ts`.
import { checkParseInt, checkTrueOrFalse } from '#/core/format/check';
import type { Write } from '#/core/home/control';
import type { FunValMap } from '#/core/home/values';
import type { TextKey } from '#/locales/text';
import { checkHasFun, getDeviceFunConfig } from './funs';
import { musicKind, type MusicHost, type MusicPlace } from './musicKinds';

export const saysItPlays = (device: MusicHost, { playstatus }: FunValMap) =>
  checkTrueOrFalse(playstatus) || (!musicKind(device).flagOnly && (playstatus === 'playing' || playstatus === 'buffering'));

const isSwitchedOff = (device: MusicHost, values: FunValMap) => checkHasFun(device, 'switch') && !checkTrueOrFalse(values.switch);

/**
 * Whether a host plays. One that is switched off may still report that it does. On its pages it is believed as long as it hasn't reported
 * its switch, so that it can be paused.
 */
export function musicPlays(device: MusicHost, values: FunValMap, place: MusicPlace = 'page') {
  const isBelieved = place === 'page' && !values.switch;
  if (isSwitchedOff(device, values) && !isBelieved) return false;
  return saysItPlays(device, values) || (!values.playstatus && !!musicKind(device, place).playsUntilTold);
}

export const hasPowerCorner = (device: MusicHost) => !!musicKind(device).powerCorner && checkHasFun(device, 'switch');

/** -1 while the host reports none. */
export const sourceOf = (values: FunValMap) => checkParseInt(values.source, -1);

/** A Yodar host that plays one thing at a time, and so has no party. */
export const isSingleChannel = (values: FunValMap) => checkParseInt(values.device_type) === 1;

/** What to send, or the text that says why not. */
export type MusicCommand = Write[] | TextKey;

export const switchOn = (values: FunValMap): Write[] => (checkTrueOrFalse(values.switch) ? [] : [{ funNo: 'switch', value: true }]);

/** The text that says why a host takes no command while it is off, or undefined. */
export function refusalOf(device: MusicHost, values: FunValMap, place?: MusicPlace): TextKey | undefined {
  const { whenOff, offTip = 'open_channel_switch_tip' } = musicKind(device, place);
  return whenOff === 'refuses' && !checkTrueOrFalse(values.switch) ? offTip : undefined;
}

export function togglePlay(device: MusicHost, values: FunValMap, place?: MusicPlace): MusicCommand {
  const { whenOff, unpausable, holdsPlay } = musicKind(device, place);
  const refusal = refusalOf(device, values, place);
  if (refusal) return refusal;
  if (unpausable?.includes(sourceOf(values))) return 'play_tip';
  // The opposite of what the button shows. With the reported state, "play" would pause a host that is off.
  return [
    ...(whenOff === 'wakes' ? switchOn(values) : []),
    { funNo: 'playstatus', value: !musicPlays(device, values, place), hold: holdsPlay },
  ];
}

export function prevOrNext(device: MusicHost, values: FunValMap, direction: 'prev' | 'next', place?: MusicPlace): MusicCommand {
  const { step, rewind, seek, keyValue } = musicKind(device, place);
  const refusal = isSwitchedOff(device, values) && refusalOf(device, values, place);
  if (refusal) return refusal;
  const move: Write =
    step === 'skip' ? { funNo: 'skip', value: direction === 'prev' ? 1 : 2 } : { funNo: direction, value: keyValue ?? true };
  const start = { funNo: seek.funNo, value: 0 };
  return rewind === 'sent' ? [move, start] : [{ ...start, hold: seek.funNo === 'timeposition', storeOnly: true }, move];
}

/** Players go on somewhere beside the sought position, report it a while later, and some take it in ms but report seconds. */
export const isAbout = (seconds: number) => (reported: unknown) =>
  [1, 1000].some((perSecond) => {
    const beyond = checkParseInt(reported, -Infinity) / perSecond - seconds;
    return beyond >= -2 && beyond <= 10;
  });

/** `toEnd`: the song ends before the host can report that position. */
export function seekPosition(device: MusicHost, seconds: number, toEnd = false): Write[] {
  const { seek, positionUnit } = musicKind(device);
  const { funNo, perSecond } = seek;
  const hold = seek.hold && !toEnd && isAbout(seconds);
  const value = seconds * perSecond;
  if (funNo !== 'position' || perSecond === 1 || positionUnit !== 'guess') return [{ funNo, value, hold }];
  // A position in ms near the start of a long song could be mistaken for one in seconds, so the store gets seconds.
  return [
    { funNo, value: seconds, storeOnly: true },
    { funNo, value, hold, sendOnly: true },
  ];
}

/** Undefined for a value that the host's table lacks. */
export function playModeOf(device: MusicHost, values: FunValMap) {
  const { modes, firstMode } = musicKind(device);
  return modes[checkParseInt(values.playmode, firstMode)];
}

export function togglePlayMode(device: MusicHost, values: FunValMap): Write[] {
  const { lastMode, cycle, firstMode, modes } = musicKind(device);
  if (cycle) {
    const at = cycle.indexOf(checkParseInt(values.playmode, firstMode));
    return at < 0 ? [] : [{ funNo: 'playmode', value: cycle[(at + 1) % cycle.length] ?? 0 }];
  }
  if (lastMode !== undefined) {
    const next = checkParseInt(values.playmode) + 1;
    return [{ funNo: 'playmode', value: next > lastMode ? 0 : next, hold: true }];
  }
  const valid = getDeviceFunConfig(device, 'playmode')?.validVals?.map(String) ?? [];
  const next = valid.indexOf(values.playmode ?? '') + 1;
  const following = [...valid.slice(next), ...valid.slice(0, next)];
  // Two values can mean the same, and a host that is sent one may report the other.
  const value = following.find((each) => modes[checkParseInt(each)] !== playModeOf(device, values)) ?? following[0];
  return value === undefined ? [] : [{ funNo: 'playmode', value }];
}
