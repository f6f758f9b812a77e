// Infrared remotes: every key is one write, and nothing is reported.
import type { GlyphName } from '#/img/glyph';
import type { TextKey } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import { sends, type Direction, type RemoteKey } from './remoteKey';

/**
 * The three keys whose function depends on the page type. The others in `avKeys` write the same
 * function for every type.
 */
type Named = Record<'louder' | 'quieter' | 'ok', FunKey>;

/**
 * Serves each page type that `named` does not list.
 */
const usual: Named = { louder: 'volplus', quieter: 'volsub', ok: 'OK' };
/**
 * Differs from `usual` in two names: `volminus` replaces `volsub`, and `ok` is in lower case.
 * Function names are matched as written, so the case matters.
 */
const box: Named = { louder: 'volplus', quieter: 'volminus', ok: 'ok' };
const named: Record<string, Named> = {
  bolian_tv: { louder: 'increment_volume', quieter: 'decrement_volume', ok: 'ok' },
  bolian_box: box,
  bolian_ai: box,
  bolian_dvd: box,
};

/**
 * Passes the rest on to `sends`. With a function alone the value defaults to true, so `key('mute',
 * 'remote_mute', 'mute')` writes mute=true, while an explicit false or 0 is kept.
 */
const key = (name: TextKey, glyph: GlyphName, ...write: Parameters<typeof sends>): RemoteKey => ({ name, glyph, writes: sends(...write) });

/** The keys of an audio or video device, by their place. */
export function avKeys(pageType = '') {
  // An unlisted or omitted page type falls back to `usual`, so the pad is complete for any string.
  const { louder, quieter, ok } = named[pageType] ?? usual;
  // All four arrows share one function, and only the code tells them apart.
  const arrow = (name: TextKey, glyph: GlyphName, code: number) => key(name, glyph, 'Directional_Keys', code);
  // The centre is built by hand because it shows a text instead of a glyph. It is also the one key
  // here that varies with the page type.
  const ring: Record<Direction, RemoteKey> = {
    centre: { name: 'ok1', text: 'OK', writes: sends(ok) },
    up: arrow('key_up', 'remote_top', 1),
    down: arrow('key_down', 'remote_bottom', 2),
    left: arrow('key_left', 'remote_left', 3),
    right: arrow('key_right', 'remote_right', 4),
  };
  // The two volume keys share a name, as do the two page keys, so `sign` is what tells them apart.
  // The plus page key sends 2 and the minus one 1, the reverse of the arrows, where up is 1.
  // `satisfies` checks each pair and keeps its length of two in the type.
  return {
    power: key('Switch', 'remote_switch', 'switch'),
    signal: key('input_source', 'remote_signal', 'TV_AV'),
    menu: [key('back', 'remote_back', 'back'), key('home', 'remote_home', 'home'), key('menu', 'remote_menu', 'menu')],
    ring,
    volume: [
      { ...key('vol', 'remote_vol_add', louder), sign: '+' },
      { ...key('vol', 'remote_vol_minus', quieter), sign: '-' },
    ] satisfies [RemoteKey, RemoteKey],
    mute: key('mute', 'remote_mute', 'mute'),
    pages: [
      { ...key('page_turning', 'remote_top_arrow', 'Navigation_Keys', 2), sign: '+' },
      { ...key('page_turning', 'remote_bottom_arrow', 'Navigation_Keys', 1), sign: '-' },
    ] satisfies [RemoteKey, RemoteKey],
  };
}

/**
 * The order is part of the protocol, because the code sent is the place plus one: `exit` sends 1
 * and `remote_guide` sends 8. A name inserted in the middle would shift the codes of all that
 * follow, so add new ones at the end.
 */
const extraNames = ['exit', 'blue1', 'yellow1', 'red1', 'green1', 'help', 'screen_display', 'remote_guide'] as const;
export const extraKeys = extraNames.map((name, place): RemoteKey => ({ name, writes: sends('Extra_Keys', place + 1) }));

/**
 * The codes are written out here, so these keys can be rearranged without changing what they send.
 * Play and pause are two keys with codes of their own, not one that toggles.
 */
export const mediaKeys = [
  key('rewind_quickly', 'remote_quickback', 'Media_Keys', 1),
  key('play', 'remote_play', 'Media_Keys', 2),
  key('fast_forward', 'remote_quickforward', 'Media_Keys', 3),
  key('prev_page', 'remote_last', 'Media_Keys', 4),
  key('pause', 'remote_pause', 'Media_Keys', 5),
  key('next_page', 'remote_next', 'Media_Keys', 6),
  key('stop', 'remote_stop', 'Media_Keys', 7),
];

/**
 * It has no `name`, so its text is both its face and what it is called.
 */
const number = (text: string, code: number): RemoteKey => ({ text, writes: sends('number_key', code) });

/**
 * The digits 1 to 9 send themselves, the dot sends 10 and the last digit sends 0. That 0 survives
 * because the default in `sends` replaces only undefined.
 */
export const numberKeys: RemoteKey[] = [
  ...[1, 2, 3, 4, 5, 6, 7, 8, 9].map((digit) => number(String(digit), digit)),
  number('·', 10),
  number('0', 0),
  key('back', 'remote_back', 'back'),
];

/** The keys of the appliances. */
export const applianceKeys: Record<string, readonly RemoteKey[]> = {
  bolian_fan: [
    key('Switch', 'bolian_power', 'switch'),
    key('wind_speed', 'bolian_fan_speed', 'gear'),
    key('bolian_fan_shake', 'bolian_shake', 'switch_horizontal'),
    key('bolian_fan_type', 'bolian_wind_speed', 'type'),
    key('timing', 'bolian_timing', 'timer'),
  ],
  bolian_heater: [
    key('power', 'bolian_power', 'switch'),
    { ...key('temp', 'bolian_temp_minus', 'temp_set_f', false), sign: '-' },
    { ...key('temp', 'bolian_temp_plus', 'temp_set_f'), sign: '+' },
    key('保温', 'bolian_keep_warm', 'keepwarm'),
    key('reserve', 'bolian_timing', 'Preset'),
  ],
  bolian_rack: [
    key('rack_move_up', 'bolian_rack_move_up', 'position', 1),
    key('pause', 'bolian_pause', 'position', 2),
    key('rack_move_down', 'bolian_rack_move_down', 'position', 3),
    key('drying', 'bolian_drying', 'hot_dry'),
    key('rack_air_dry', 'bolian_rack_air_dry', 'wind_dry'),
    key('sterilize', 'bolian_sterilize', 'disinfection'),
    key('combined_lighting_on', 'bolian_light_on', 'light'),
    key('combined_lighting_off', 'bolian_light_off', 'light', false),
  ],
  bolian_robot_vacuum: [
    key('power', 'bolian_power', 'power'),
    key('mode_auto', 'bolian_mode_auto', 'auto'),
    key('charge', 'bolian_charge', 'charge'),
    key('timing', 'bolian_timing', 'timer'),
  ],
  bolian_humidifier: [
    key('power', 'bolian_power', 'switch'),
    key('gear_position', 'bolian_gear_position', 'level'),
    key('timing', 'bolian_timing', 'timer'),
    key('wind_speed', 'bolian_wind_speed', 'speed'),
    key('night', 'bolian_night', 'sleep'),
  ],
  bolian_air_purifier: [
    key('power', 'bolian_power', 'switch'),
    key('mode_auto', 'bolian_mode_auto', 'auto'),
    key('timing', 'bolian_timing', 'timer'),
    key('wind_speed', 'bolian_wind_speed', 'fan_speed_enum'),
    key('night', 'bolian_night', 'sleep'),
  ],
  bolian_curtain: [
    key('on', 'bolian_curtain_on', 'status', 1),
    key('stop', 'bolian_pause', 'status', 0),
    key('off', 'bolian_curtain_off', 'status', 2),
  ],
};
