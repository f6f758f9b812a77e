import { wheelOf } from '#/common/overlay/pickerData';
import { isNumber } from '#/core/format/check';
import type { TextKey } from '#/locales/text';
import type { Translate } from '#/screen/Pick/time/texts';
import type { Option } from './askField';

/** Without `options` it is a duration in seconds. */
type SirenField = { key: string; title: TextKey; question: TextKey; options?: (t: Translate) => Option[] };

/** A name's code is its position. */
const named =
  (...keys: TextKey[]) =>
  (t: Translate) =>
    keys.map((key, code): Option => [String(code), t(key)]);

export const soundLevels = named(
  'combined_low_level_sound_sound',
  'combined_medium_level_sound_sound',
  'combined_high_level_sound_sound',
  'combined_very_high_level_sound_sound',
);

export const sirenFields: SirenField[] = [
  { key: 'alertLv', title: 'alert_level', question: 'combined_select_alert_level', options: soundLevels },
  {
    key: 'isStrobe',
    title: 'strobe_field',
    question: 'combined_select_strobe_field',
    options: named('combined_no_strobe', 'combined_have_strobe'),
  },
  {
    key: 'alertMode',
    title: 'alarm_mode',
    question: 'combined_select_alarm_mode',
    options: named('stop', 'anti_theft', 'fire_alarm', 'emergency_alarm', 'police_panic', 'fire_panic', 'emergency_panic'),
  },
  { key: 'alertDur', title: 'warning_duration', question: 'combined_select_warning_duration' },
  {
    key: 'strobeCycle',
    title: 'strobe_cycle',
    question: 'combined_select_the_cycle_length_of_strobe',
    options: () => wheelOf(11, (row): Option => [String(row * 10), String(row * 10)]),
  },
  {
    key: 'strobeLv',
    title: 'strobe_level',
    question: 'combined_select_strobe_level',
    options: named(
      'combined_low_level_sound_strobe',
      'combined_medium_level_sound_strobe',
      'combined_high_level_sound_strobe',
      'combined_very_high_level_sound_strobe',
    ),
  },
];

export const isComplete = (alarm: Record<string, unknown>) => sirenFields.every(({ key }) => isNumber(alarm[key]));
