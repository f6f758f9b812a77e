import { pictureAt } from '../../outside/media';
import type { DeviceFamily } from '../family';

export const cameras: DeviceFamily = {
  name: 'Cameras and intercoms',
  kinds: {
    yscamera: { values: { snap_cover: pictureAt('view-entrance') } },
    ysdooraccess: {},
    ysdooraccessg: {},
    akuvoxin: {},
    akuvoxout: {},
  },
};
