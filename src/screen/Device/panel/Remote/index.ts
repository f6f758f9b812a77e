import type { Panels } from '../registry';

export const panels = {
  RemoteSony: () => import('./television/SonyTv'),
  RemoteSamSung: () => import('./television/SamsungTv'),
  RemoteHisense: () => import('./television/HisenseTv'),
  RemoteCommon: () => import('./scene/SceneRemote'),
  RemoteControl: () => import('./scene/NumberedRemote'),
  RemoteBoLian: () => import('./infrared/BolianAv'),
  VideoMatrix: () => import('./matrix/VideoMatrix'),
  CommonVM: () => import('./matrix/CommonVM'),
  HueSync: () => import('./display/HueSync'),
  AdPlayer: () => import('./display/AdPlayer'),
  LtLightControl: () => import('./display/LtLightControl'),
  SyLightControl: () => import('./display/SyLightControl'),
  GySelf: () => import('./learned/GySelf'),
  OrviboSelf: () => import('./learned/OrviboSelf'),
  BolianDevice: () => import('./infrared/BolianAppliance'),
} satisfies Panels;
