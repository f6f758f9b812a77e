import type { Rows } from '#/navigation/row';

type Params = {
  MusicDetail: { deviceId: string };
  VoiceSetting: { deviceId: string };
};

export const routes: Rows<Params> = {
  MusicDetail: {},
  VoiceSetting: { title: ['fixed', 'setting'] },
};
