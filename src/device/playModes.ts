import type { GlyphName } from '#/img/glyph';
import type { TextKey } from '#/locales/text';

export type PlayMode = { text: TextKey; icon: GlyphName };

/** By the value of `playmode`, which each maker counts in their own way. */
export type PlayModes = Partial<Record<number, PlayMode>>;

const order: PlayMode = { text: 'combined_order_play', icon: 'music_mode_order' };
const random: PlayMode = { text: 'combined_random_play', icon: 'music_mode_random' };
const single: PlayMode = { text: 'combined_single_loop', icon: 'music_mode_single' };
const loop: PlayMode = { text: 'combined_loop_play', icon: 'music_mode_loop' };

export const playTypeConfig: PlayModes = { 0: order, 1: random, 2: single, 3: loop, 4: order };
export const sbkPlayTypeConfig: PlayModes = { 1: random, 2: single, 3: loop, 4: order };
export const BackNewTypeConfig: PlayModes = { 1: order, 2: loop, 3: random, 4: single };
export const playTypeWiseConfig: PlayModes = { 1: loop, 2: single, 3: random };
export const playTypeYodarConfig: PlayModes = { 0: loop, 1: random, 2: single };
