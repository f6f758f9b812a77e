import type { RemoteKey } from '#/device/remoteKey';
import type { textNow } from '#/locales/text';

export type NumberedKey = RemoteKey & { no: number };

/** By number, from 1. The others have nothing on them. */
const faces: Partial<Record<number, RemoteKey>> = {
  1: { name: 'power', glyph: 'icon_power_supply' },
  2: { name: 'vol', glyph: 'amp_btn_vol' },
  15: { name: 'rewind_quickly', glyph: 'video_control_quickback' },
  16: { name: 'play', glyph: 'music_btn_play' },
  17: { name: 'pause', glyph: 'music_btn_pause' },
  18: { name: 'fast_forward', glyph: 'video_control_quickfoward' },
  19: { name: 'menu' },
  20: { text: 'fn' },
  21: { name: 'key_up' },
  22: { name: 'key_down' },
  23: { name: 'key_left' },
  24: { name: 'key_right' },
  25: { text: 'OK' },
  26: { name: 'home' },
  27: { name: 'back' },
  28: { name: 'vol', sign: '+', glyph: 'fast_add' },
  29: { name: 'vol', sign: '-', glyph: 'fast_reduce' },
  30: { name: 'captions' },
  31: { name: 'audio_track' },
  32: { name: 'channel', sign: '+', glyph: 'fast_add' },
  33: { name: 'channel', sign: '-', glyph: 'fast_reduce' },
  43: { text: '·' },
  44: { text: '0' },
  45: { name: 'delete', glyph: 'left_arrow' },
};

/** The 45 keys of a remote that only knows their numbers. */
export function numberedKeys(t: typeof textNow): NumberedKey[] {
  return Array.from({ length: 45 }, (_, index) => {
    const no = index + 1;
    const face = no >= 34 && no <= 42 ? { text: String(no - 33) } : faces[no];
    return { ...(face ?? { text: '', spoken: t('key_number', { count: no }) }), no };
  });
}
