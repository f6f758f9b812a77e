import type { Rows } from '#/navigation/row';

type PanelParams = { deviceId: string; deviceName?: string; showAddress?: boolean };

type Params = {
  RotateBindScreen: { deviceId: string };
  RotatePanelScreen: PanelParams;
  WirelessPanelScreen: PanelParams;
  WirelessPanelKeyScreen: { deviceId: string; title?: string };
};

export const routes: Rows<Params> = {
  RotateBindScreen: {
    title: ['fixed', 'bind_knob_setting'],
    right: [{ text: 'save' }],
    forAdmins: true,
    screen: () => import('./RotateBindScreen'),
  },
  RotatePanelScreen: { screen: () => import('./RotatePanelScreen') },
  WirelessPanelScreen: { screen: () => import('./WirelessPanelScreen') },
  WirelessPanelKeyScreen: { screen: () => import('./WirelessPanelKeyScreen') },
};
