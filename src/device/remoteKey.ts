// The keys of remotes, as data. `Device/panel/kit/keys` draws them.
import type { FunVal, Write } from '#/core/home/control';
import type { GlyphName } from '#/img/glyph';
import type { TextKey } from '#/locales/text';
import type { FunKey } from '#/service/funKey';

/** It shows its glyph, text or dot, and without any of these its name. */
export type RemoteKey = {
  /** What a screen reader says, and the caption. A key that has none is called by its `text`. */
  name?: TextKey;
  /** What a screen reader says instead, for a key whose face and name say nothing. */
  spoken?: string;
  /** Follows the name: "Volume+". */
  sign?: '+' | '-';
  glyph?: GlyphName;
  text?: string;
  /** "#RRGGBB" */
  dot?: string;
  /** Background of the whole key, as "#RRGGBB". */
  background?: string;
  writes?: readonly Write[];
};

/** What a key writes. Without a value it is a pulse. */
export const sends = (funNo: FunKey, value: FunVal = true): Write[] => [{ funNo, value }];

export type Direction = 'centre' | 'up' | 'down' | 'left' | 'right';

/** In the order of `Direction`. */
const directionCodes: Record<string, readonly string[]> = {
  defaultplayer: ['16', '12', '13', '14', '15'],
  syplayer: ['16', '12', '13', '14', '15'],
  aimei_player: ['23', '19', '20', '21', '22'],
  zdplayer: ['6', '2', '3', '4', '5'],
  sonytv: ['013', '009', '010', '012', '011'],
  sonytv_tcp: ['013', '009', '010', '012', '011'],
  samsung_tv: ['7', '3', '4', '5', '6'],
};
const usualCodes = ['14', '10', '11', '12', '13'];
/** These kinds have a function for each direction. */
const directionFunctions: Record<string, readonly FunKey[]> = { common_player: ['ok', 'up', 'down', 'left', 'right'] };

/** The keys of a TV's or a player's direction pad. */
export function directionKeys(pageType = ''): Record<Direction, RemoteKey> {
  const functions = directionFunctions[pageType];
  const codes = directionCodes[pageType] ?? usualCodes;
  const write = (place: number) => (functions ? sends(functions[place]!) : sends('keyclick', codes[place]!));
  return {
    centre: { text: 'OK', writes: write(0) },
    up: { name: 'key_up', writes: write(1) },
    down: { name: 'key_down', writes: write(2) },
    left: { name: 'key_left', writes: write(3) },
    right: { name: 'key_right', writes: write(4) },
  };
}

const volumeCodes: Record<string, readonly [quieter: string, louder: string]> = { samsung_tv: ['35', '34'] };
const usualVolumeCodes = ['031', '030'] as const;

/** The remote's own volume keys, for a TV whose volume is unknown. */
export function volumeStep(pageType = '', direction: 1 | -1) {
  const [quieter, louder] = volumeCodes[pageType] ?? usualVolumeCodes;
  return sends('keyclick', direction > 0 ? louder : quieter);
}
