import type { Sections } from '../registry';

export const sections = {
  HisenseTv: () => import('./HisenseTv'),
  PjlinkProjector: () => import('./PjlinkProjector'),
  PlayerConfig: () => import('./PlayerConfig'),
  Remote: () => import('./Remote'),
  SelfDevice: () => import('./SelfDevice'),
  SonyTv: () => import('./SonyTv'),
  VideoMatrix: () => import('./VideoMatrix'),
} satisfies Sections;
