import { lamp, scene, type Examples } from './example';

export const card: Examples<'card'> = {
  cardGetSceneList: { lst: [scene] },
  getDeviceList: { lst: [lamp] },
};
