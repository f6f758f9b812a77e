// How the simple hosts name their sources, effects and modes, by the value of the function.
import type { useText } from '#/locales/text';

type Texts = ReturnType<typeof useText>;

/** Names by value. */
export type Names = (t: Texts) => Record<number, string>;

export const wiseSources: Names = (t) => ({
  0: t('local'),
  1: t('external_count', { count: 1 }),
  2: t('external_count', { count: 2 }),
  3: t('bluetooth'),
  4: t('radio'),
});

export const wiseEffects: Names = (t) => ({
  0: t('general'),
  1: t('rock'),
  2: t('popular'),
  3: t('dance_music'),
  4: t('hip_hop'),
  5: t('classical'),
  6: t('mega_bass'),
  7: t('Voice'),
});

export const yodaarSources: Names = (t) => ({
  0: t('local'),
  1: t('radio_station'),
  2: t('external_input_count', { count: 2 }),
  3: t('internet_radio'),
  4: t('external_input_count', { count: 1 }),
  5: t('cloud_music'),
  8: t('bluetooth'),
});

/** The sources of an older BackAudio host that the user may choose. The others come with what is played. */
export const backAudioInputs: Names = (t) => ({
  5: t('radio_station_count', { count: 1 }),
  6: t('radio_station_count', { count: 2 }),
  7: 'AUX1',
  8: 'AUX2',
});

export const backAudioSources: Names = (t) => ({
  1: t('cloud_music'),
  2: t('language_programs'),
  3: t('news_information'),
  4: t('local_music'),
  ...backAudioInputs(t),
});

export const backAudioEffects: Names = (t) => ({
  1: t('monotonous'),
  2: t('classical'),
  3: t('club'),
  4: t('dance_music'),
  5: t('full_bass'),
  6: t('full_bass_treble'),
  7: t('full_treble'),
  8: t('headset'),
  9: t('grand_concert'),
  10: t('facts'),
  11: t('party'),
  12: t('popular'),
  13: t('reggae'),
  14: t('rock'),
  15: t('ska'),
  16: t('soft'),
  17: t('rnb'),
  18: t('electronica'),
  19: t('custom'),
});

export const backAudioModes: Names = (t) => ({
  0: t('close'),
  1: t('general'),
  2: t('intercom'),
  3: 'Party',
  4: 'DLNA',
  5: 'AirPlay',
});

export const mediaModes: Names = (t) => ({
  1: t('backgroud_music'),
  2: t('tv_companion'),
  3: t('karaoke'),
  4: t('home_cinema'),
});
