import type { Panels } from '../registry';

export const panels: Panels = {
  RemoteSony: () => import('./television/SonyTv'),
  RemoteSamSung: () => import('./television/SamsungTv'),
  RemoteHisense: () => import('./television/HisenseTv'),
  RemoteCommon: () => import('./scene/SceneRemote'),
  RemoteControl: () => import('./scene/NumberedRemote'),
  RemoteBoLian: () => import('./infrared/BolianAv'),
  BolianDevice: () => import('./infrared/BolianAppliance'),
};
