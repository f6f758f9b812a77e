// What a smart bed understands: one number a command, in its function `bed_control`.
import type { GlyphName } from '#/img/glyph';
import type { TextKey } from '#/locales/text';
import type { FunKey } from '#/service/funKey';

export const BedControlCode = {
  motorStop: 255,
  headUp: 1,
  headDown: 2,
  footUp: 4,
  footDown: 8,
  massageAll: 256,
  massageTimer: 512,
  zeroGravity: 4096,
  lounge: 8192,
  tv: 16384,
  antiSnore: 32768,
  music: 65536,
  ubbToggle: 131072,
  massageModeChange: 67108864,
  allFlat: 134217728,
  sleepAid: 1073741824,
  stretching: 2147483648,
} as const;

/** Added to a motor's code, it keeps the motor running until `motorStop`. */
export const UNTIL_STOPPED = 96;

type BedKey = { title: TextKey; icon: GlyphName; code: number };

/** They run for some minutes. `run` is the value of `demo_run` meanwhile, and `marks` are the minutes on the dial, up to its end. */
export const programmes = [
  {
    title: 'sim_bed_one_touch_sleep',
    text: 'sim_bed_sleep_aid_desc',
    icon: 'bed_sleep',
    code: BedControlCode.sleepAid,
    run: 1,
    marks: [2, 8, 15],
  },
  {
    title: 'sim_bed_sport_relax',
    text: 'sim_bed_stretch_desc',
    icon: 'bed_sport',
    code: BedControlCode.stretching,
    run: 2,
    marks: [3, 8, 10],
  },
] as const satisfies (BedKey & { text: TextKey; run: number; marks: readonly [number, number, number] })[];

export const favourites: readonly BedKey[] = [
  { title: 'sim_bed_lie_flat', icon: 'bed_flat', code: BedControlCode.allFlat },
  { title: 'sim_bed_zero_gravity', icon: 'bed_zero', code: BedControlCode.zeroGravity },
];

export const positions: readonly BedKey[] = [
  { title: 'sim_bed_memory', icon: 'bed_memory', code: BedControlCode.music },
  { title: 'sim_bed_movie', icon: 'bed_video', code: BedControlCode.tv },
  { title: 'sim_bed_reading', icon: 'bed_read', code: BedControlCode.lounge },
  { title: 'sim_bed_anti_snore', icon: 'bed_stop', code: BedControlCode.antiSnore },
];

/** Each tap moves one to its next level. `shows` is the function that tells which. */
export const massages: readonly (BedKey & { shows: FunKey })[] = [
  { title: 'sim_bed_leg_pressure_relief', icon: 'bed_shuya_leg', code: BedControlCode.massageAll, shows: 'foot_strength' },
  { title: 'sim_bed_pressure_mode', icon: 'bed_shuya_mode', code: BedControlCode.massageModeChange, shows: 'massage_mode' },
  { title: 'sim_bed_pressure_time', icon: 'bed_time', code: BedControlCode.massageTimer, shows: 'massage_time' },
];

/** A started minute counts as a whole one. */
export const minutesLeft = (seconds: number) => Math.max(0, Math.ceil(seconds / 60));
