import type { Panels } from '../registry';

const light = () => import('./LightPanel');

export const panels = {
  DefaultLight: light,
  AmbientLight: light,
  AdjustLight: light,
  TempLightNew: light,
  ColorLightNew: light,
  ColorLightBW: light,
  HSVLightNew: light,
  MultiLightSwitch: () => import('./MultiLightSwitch'),
} satisfies Panels;
