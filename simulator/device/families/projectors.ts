import { media } from '../media';
import type { DeviceFamily } from '../family';

export const projectors: DeviceFamily = {
  name: 'Projectors',
  behaviour: media,
  kinds: {
    commonprojector: {},
    defaultprojector: {},
    gfprojector: {},
    gfd30: {},
    sonyprojector: {},
    jvcprojector: {},
    jvcprojector1: {},
    jvcprojector2: {},
    tvprojector: {},
    pjlinkprojector: {},
  },
};
