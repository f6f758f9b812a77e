import type { Panels } from '../registry';

export const panels = {
  Panel_Akuvox: () => import('./IntercomPanel'),
  Panel_Common: () => import('./CommonPanel'),
  Panel_HVAC: () => import('./ClimatePanel'),
  Panel_Rotate: () => import('./KnobPanel'),
  Panel_Switch: () => import('./SwitchPanel'),
} satisfies Panels;
