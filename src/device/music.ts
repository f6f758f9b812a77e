// Music hosts: whether they play, and what their keys send. What they play is in `musicInfo.ts`.
import { checkParseInt, checkTrueOrFalse } from '#/core/format/check';
import type { Write } from '#/core/home/control';
import type { FunValMap } from '#/core/home/values';
import type { GlyphName } from '#/img/glyph';
import type { TextKey } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { checkHasFun, getDeviceFunConfig } from './funs';

export type MusicHost = Pick<DeviceRecord, 'pageType' | 'funList'>;

const families = {
  defaultmusic2: 'yodar',
  pad_86: 'smatek',
  zxf_music: 'smatek',
  backaudio: 'backAudio',
  backaudio_new: 'backAudioNew',
  sonos: 'sonos',
} as const;

/** None for the hosts without rules of their own. */
export const musicFamily = ({ pageType = '' }: MusicHost) =>
  families[pageType.toLowerCase() as keyof typeof families] as (typeof families)[keyof typeof families] | undefined;

export const convertPlayState = (device: MusicHost, { playstatus }: FunValMap) =>
  checkTrueOrFalse(playstatus) || (musicFamily(device) !== 'yodar' && (playstatus === 'playing' || playstatus === 'buffering'));

const isSwitchedOff = (device: MusicHost, values: FunValMap) => checkHasFun(device, 'switch') && !checkTrueOrFalse(values.switch);

/** A host that is switched off may go on saying that it plays. */
export const musicPlays = (device: MusicHost, values: FunValMap) => convertPlayState(device, values) && !isSwitchedOff(device, values);

export function hasPowerCorner(device: MusicHost) {
  const family = musicFamily(device);
  return (family === 'yodar' || family === 'backAudioNew') && checkHasFun(device, 'switch');
}

export function getVolIconName(device: MusicHost, values: FunValMap): GlyphName {
  if (checkHasFun(device, 'mute') && checkTrueOrFalse(values.mute)) return 'list_block_music_vol_mute';
  const volume = checkParseInt(values.vol);
  return volume === 0 ? 'list_block_music_vol' : volume > 50 ? 'list_block_music_vol_add' : 'list_block_music_vol_medium';
}

/** What to send, or the text that says why not. */
export type MusicCommand = Write[] | TextKey;

/** Sources of a Yodar host that only pass a sound through. */
const UNPAUSABLE = [1, 3];

export function togglePlay(device: MusicHost, values: FunValMap): MusicCommand {
  const family = musicFamily(device);
  const on = checkTrueOrFalse(values.switch);
  if (family === 'backAudio' && !on) return 'open_channel_switch_tip';
  if (family === 'yodar' && UNPAUSABLE.includes(checkParseInt(values.source))) return 'play_tip';
  // By what the key shows, or "play" would pause a host that is off.
  const play = { funNo: 'playstatus', value: !musicPlays(device, values) };
  return family === 'yodar' && !on ? [{ funNo: 'switch', value: true }, play] : [play];
}

export function prevOrNext(device: MusicHost, values: FunValMap, direction: 'prev' | 'next'): MusicCommand {
  const family = musicFamily(device);
  const skip = { funNo: 'skip', value: direction === 'prev' ? 1 : 2 };
  const step = { funNo: direction, value: true };
  const start = { funNo: 'position', value: 0 };
  if (family === 'backAudio' && isSwitchedOff(device, values)) return 'open_channel_switch_tip';
  if (family === 'sonos') return [{ funNo: 'timeposition', value: 0, hold: true, storeOnly: true }, skip];
  if (family === 'smatek') return [skip, start];
  return family === 'yodar' ? [step, start] : [{ ...start, storeOnly: true }, step];
}

export function changeVolume(device: MusicHost, volume: number, zone = 1): Write[] {
  const zoned = musicFamily(device) !== 'yodar' && checkHasFun(device, 'regionvol');
  return [zoned ? { funNo: 'regionvol', value: JSON.stringify({ [zone]: String(volume) }) } : { funNo: 'vol', value: volume, hold: true }];
}

/** Ten louder or quieter, as far as the host goes. */
export function stepVolume(device: MusicHost, values: FunValMap, direction: 1 | -1) {
  const { minVal, maxVal } = getDeviceFunConfig(device, 'vol') ?? {};
  const wanted = checkParseInt(values.vol) + 10 * direction;
  return changeVolume(device, Math.min(checkParseInt(maxVal, 100), Math.max(checkParseInt(minVal), wanted)));
}
