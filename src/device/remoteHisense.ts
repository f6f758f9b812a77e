/*
 * Builds the keys of a TV remote in two sets, main and further ones. Most keys are fixed, but
 * power and mute write the opposite of the state passed in, so the caller must build them again
 * when that state changes: with `on` true, power sends false. The ring and volume lists are shared
 * by all calls and must not be altered.
 */
import { sends, type Direction, type RemoteKey } from './remoteKey';

const operation = (code: number) => sends('operation', code);
/**
 * The arrow shows a grey dot, and its name is left for screen readers.
 */
const direction = (name: 'key_up' | 'key_down' | 'key_left' | 'key_right', code: number): RemoteKey => ({
  name,
  dot: '#999999',
  writes: operation(code),
});

/**
 * The codes do not follow the order of `Direction`: up starts at 0 and the centre comes last with
 * 4.
 */
const ring: Record<Direction, RemoteKey> = {
  centre: { text: 'OK', writes: operation(4) },
  up: direction('key_up', 0),
  down: direction('key_down', 1),
  left: direction('key_left', 2),
  right: direction('key_right', 3),
};

/**
 * Quieter sends false, where louder sends the default true. Back belongs to this list too, so it
 * is no plain pair.
 */
const volume: RemoteKey[] = [
  { name: 'vol', sign: '+', glyph: 'remote_vol_add', writes: sends('increment_volume') },
  { name: 'vol', sign: '-', glyph: 'remote_vol_minus', writes: sends('decrement_volume', false) },
  { name: 'back', glyph: 'remote_back', writes: operation(5) },
];

/** The keys of a TV that is switched on or off. */
export const hisenseKeys = (on: boolean) => ({
  top: [
    { name: 'Switch', glyph: 'remote_switch', writes: sends('switch', !on) },
    { name: 'home', glyph: 'remote_home', writes: sends('home_page') },
    { name: 'menu', glyph: 'remote_menu', writes: operation(11) },
  ] satisfies RemoteKey[],
  ring,
  volume,
});

/** Its further keys, without the choice of the source. */
export const hisenseMore = (muted: boolean): RemoteKey[] => [
  { name: muted ? 'combined_mute_on' : 'combined_mute_off', writes: sends('mute', !muted) },
  { name: 'setting', writes: sends('display_setting') },
  { name: 'tv_live', writes: sends('live_play') },
  { name: 'tv_members', writes: sends('display_moments') },
  { name: 'play', writes: sends('media_play') },
  { name: 'pause', writes: sends('media_pause') },
  { name: 'fast_forward', writes: sends('media_fast_forward') },
  { name: 'rewind_quickly', writes: sends('media_fast_back') },
];
