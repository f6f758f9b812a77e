// The keys of a player's playing page, and those of a player that shows files in a loop.
import type { FunVal, Write } from '#/core/home/control';
import type { GlyphName } from '#/img/glyph';
import type { TextKey } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import type { DeviceRecord } from '#/service/records';
import { checkHasFuns } from './funs';
import { sends, type RemoteKey } from './remoteKey';

/** A key with a face of its own, which follows the player. */
export type PlaybackKey = RemoteKey & { does?: 'toggle' | 'resolution' | 'apps' | 'volume' };

type Row = readonly (PlaybackKey | null)[];

const glyph = (name: TextKey, icon: GlyphName, funNo: FunKey, value: FunVal = true): PlaybackKey => ({
  name,
  glyph: icon,
  writes: sends(funNo, value),
});
const word = (name: TextKey, funNo: FunKey, value: FunVal = true): PlaybackKey => ({ name, writes: sends(funNo, value) });
const codes = (back: TextKey, on: TextKey, first: number): Row => [word(back, 'keyclick', first), word(on, 'keyclick', first + 1)];

const rewind = glyph('rewind_quickly', 'video_control_quickback', 'quickback');
const forward = glyph('fast_forward', 'video_control_quickfoward', 'quickforward');
const toggle: PlaybackKey = { does: 'toggle' };
const ratio = word('video_scale', 'switchratio');
const pages: Row = [word('prev_page', 'prev'), word('next_page', 'next')];

const rows: Record<string, readonly Row[]> = {
  common_player: [[rewind, toggle, forward], pages],
  defaultplayer: [
    [glyph('rewind_quickly', 'video_control_previous', 'quickback'), toggle, glyph('fast_forward', 'video_control_next', 'quickforward')],
  ],
  oppoplayer: [
    [rewind, toggle, forward],
    [word('prev_page', 'keyclick', 18), { name: 'resolution', does: 'resolution' }, word('next_page', 'keyclick', 19)],
  ],
  syplayer: [
    [rewind, glyph('play', 'video_control_play', 'playstatus'), forward],
    [glyph('next_song1', 'video_control_next', 'switchsong')],
    codes('prev_page', 'next_page', 20),
    [ratio, word('resolution', 'resolution')],
  ],
  wdplayer: [[rewind, toggle, forward], codes('prev_page', 'next_page', 19), codes('previous_chapter', 'next_chapter', 21), [ratio, null]],
  ygplayer: [[rewind, toggle, forward], pages],
};

/** The player answers in the same function, whose last answer stays meanwhile. */
const askApps: Write[] = [{ funNo: 'AppList', value: JSON.stringify({ getAppInfo: true }), sendOnly: true }];

/** A `ygplayer` with an address of its own can do more. */
const withAddress: readonly Row[] = [
  [rewind, toggle, glyph('stop', 'video_control_stop', 'stop'), forward],
  codes('prev_page', 'next_page', 24),
  [ratio, { text: 'LED', writes: sends('LEDscreen') }],
  [{ name: 'start_app', does: 'apps', writes: askApps }],
];

const funsOf = ({ does, writes = [] }: PlaybackKey): FunKey[] => (does === 'toggle' ? ['playstatus'] : writes.map(({ funNo }) => funNo));

/** The keys of the playing page, row by row. Other kinds have none. */
export function playbackKeys(device: Partial<DeviceRecord>): readonly Row[] {
  const kind = device.pageType ?? '';
  if (kind === 'ygplayer' && device.properties?.ip) return withAddress;
  if (kind !== 'common_player') return rows[kind] ?? [];
  const isThere = (key: PlaybackKey | null) => !!key && checkHasFuns(device, funsOf(key));
  return rows.common_player!.map((row) => row.filter(isThere));
}

export const funcList: readonly (PlaybackKey | null)[] = [
  glyph('play', 'video_control_play', 'play_pause'),
  glyph('pause', 'video_control_pause', 'play_pause', false),
  glyph('play_from_scratch', 'video_control_replay', 'stop'),
  { ...glyph('vol', 'video_volume_add', 'volplus'), sign: '+' },
  { ...glyph('vol', 'video_volume_minus', 'volsub'), sign: '-' },
  glyph('mute', 'player_btn_mute', 'mute'),
  glyph('previous_song1', 'video_control_previous', 'prev', 1),
  glyph('next_song1', 'video_control_next', 'next', 1),
  { name: 'combined_set_volume', glyph: 'video_control_setvol', does: 'volume' },
  rewind,
  forward,
  null,
];

export const loopList: readonly (PlaybackKey | null)[] = [
  glyph('combined_file_loop', 'video_control_fileloop', 'loop', 1),
  glyph('combined_list_loop', 'video_control_listloop', 'loop', 2),
  glyph('combined_clear_loop', 'video_control_cancelloop', 'loop', 3),
  glyph('combined_previous_song_loop', 'video_control_prevloop', 'prev', 2),
  glyph('combined_next_song_loop', 'video_control_nextloop', 'next', 2),
  glyph('combined_previous_list_loop', 'video_control_prevlistloop', 'loop_prevlist'),
  glyph('combined_next_list_loop', 'video_control_nextlistloop', 'loop_nextlist'),
  null,
  null,
];
