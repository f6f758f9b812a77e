import { media } from '../media';
import type { DeviceFamily } from '../family';
import { firstSongOf } from '../songs';
import { json } from '../usual';

export const music: DeviceFamily = {
  name: 'Music',
  behaviour: media,
  values: { regionvol: json({ 1: '30', 2: '20' }) },
  kinds: {
    sonos: { values: firstSongOf('sonos') },
    sbk: { values: firstSongOf('sbk') },
    wise: { values: firstSongOf('wise') },
    backaudio: { values: firstSongOf('backaudio') },
    backaudio_new: { values: firstSongOf('backaudio_new') },
    hope: { values: firstSongOf('hope') },
    hopeqq: {},
    hope_qq: {},
    miyue: { values: firstSongOf('miyue') },
    defaultmusic: { values: firstSongOf('defaultmusic') },
    defaultmusic2: { values: { ...firstSongOf('defaultmusic2'), add_timer: '-1' } },
    pad_86: { values: firstSongOf('pad_86') },
    zxf_music: { values: firstSongOf('zxf_music') },
  },
};
