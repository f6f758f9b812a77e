import type { Rows } from '#/navigation/row';

type Params = {
  MusicDetail: { deviceId: string };
  VoiceSetting: { deviceId: string };
};

export const routes: Rows<Params> = {
  MusicDetail: { screen: () => import('./nowPlaying/MusicDetail') },
  VoiceSetting: { title: ['fixed', 'setting'], screen: () => import('./SoundSettings') },
};
