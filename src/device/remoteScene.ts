// The keys of the two remotes that run scenes. They write no function.
import type { RemoteKey } from './remoteKey';

/** Such a key is known by a function or by a code. */
export type SceneKey = RemoteKey & { funNo?: string; funVal?: string };

/**
 * The function is built from the face: "5" gives `no5`. It suits digits only, as any other sign
 * would end up in the function name.
 */
const digit = (text: string): SceneKey => ({ text, funNo: `no${text}` });

/** The generic scene remote, from top to bottom. */
export const upperKeys: SceneKey[] = [
  { name: 'leave_home', glyph: 'remote_leave_home', funVal: '113' },
  { name: 'light', glyph: 'remote_light', funNo: 'light' },
  { name: 'Switch', glyph: 'remote_switch', funNo: 'switch' },
  { name: 'karaoke', glyph: 'remote_ktv', funVal: '110' },
  { name: 'music', glyph: 'remote_music', funVal: '111' },
  { name: 'movie', glyph: 'remote_player', funVal: '112' },
  { text: '1·', glyph: 'remote_dot', funVal: '107' },
  { text: '2·', glyph: 'remote_two_dot', funVal: '108' },
  { text: '3·', glyph: 'remote_three_dot', funVal: '109' },
  { text: '4K', glyph: 'remote_4k', funVal: '105' },
  { name: 'setting', glyph: 'remote_setting', funNo: 'setting' },
  { name: 'scale', glyph: 'remote_scale', funVal: '106' },
  { name: 'captions', glyph: 'remote_subtitles', funVal: '103' },
  { name: 'home', glyph: 'remote_home', funNo: 'home' },
  { name: 'speak', glyph: 'remote_voice', funVal: '104' },
];

/**
 * One word serves twice: `up` is the function, and with its prefix it becomes the text key
 * `key_up`.
 */
const direction = (name: 'up' | 'down' | 'left' | 'right'): SceneKey => ({ name: `key_${name}`, dot: '#999999', funNo: name });

/**
 * `satisfies` checks every entry as a `SceneKey`, yet keeps the five places known by name to the
 * type checker.
 */
export const ringKeys = {
  centre: { text: 'OK', funNo: 'ok' },
  up: direction('up'),
  down: direction('down'),
  left: direction('left'),
  right: direction('right'),
} satisfies Record<string, SceneKey>;

/**
 * The function of the menu key is `list`, not its name. Help is known by a code instead, so a
 * lookup must handle both kinds.
 */
export const menuKeys: SceneKey[] = [
  { name: 'menu', glyph: 'remote_menu', funNo: 'list' },
  { name: 'help', glyph: 'remote_help', funVal: '102' },
  { name: 'back', glyph: 'remote_back', funNo: 'back' },
];

/**
 * Both keys of a rocker share a name, so `sign` and `funNo` tell them apart. Plus comes first, and
 * the tuple type demands exactly two keys.
 */
export const rockers = {
  channel: [
    { name: 'channel', sign: '+', glyph: 'remote_add', funNo: 'chplus' },
    { name: 'channel', sign: '-', glyph: 'remote_minus', funNo: 'chsub' },
  ],
  volume: [
    { name: 'vol', sign: '+', glyph: 'remote_add', funNo: 'volplus' },
    { name: 'vol', sign: '-', glyph: 'remote_minus', funNo: 'volsub' },
  ],
} satisfies Record<string, [SceneKey, SceneKey]>;

/**
 * The first is known by its code and the second by its function.
 */
export const betweenRockers: SceneKey[] = [
  { name: 'member', glyph: 'remote_face', funVal: '101' },
  { name: 'mute', glyph: 'remote_mute', funNo: 'mute' },
];

/**
 * Names end in 1 but functions do not: `red1` is a text key, while `red` identifies the key.
 */
export const colorKeys: SceneKey[] = [
  { name: 'red1', dot: '#DB261D', funNo: 'red' },
  { name: 'green1', dot: '#00923F', funNo: 'green' },
  { name: 'yellow1', dot: '#E47919', funNo: 'yellow' },
  { name: 'blue1', dot: '#00A2E3', funNo: 'blue' },
];

/**
 * Twelve keys, with 0 after the dot. The dot is written out because `digit` would name its
 * function `no.`.
 */
export const digitKeys: SceneKey[] = [
  ...['1', '2', '3', '4', '5', '6', '7', '8', '9'].map(digit),
  { text: '.', funNo: 'dot' },
  digit('0'),
  { name: 'delete', glyph: 'remote_delete', funNo: 'delete' },
];
