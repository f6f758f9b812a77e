import type { Rows } from '#/navigation/row';

type Params = {
  DeviceDetail: {
    deviceId: string;
    /** Until the record has a name. */
    title?: string;
    /** "sceneSetting": a scene's variable, which has only scenes and a log. */
    fromType?: string;
    videoId?: string;
  };
  DeviceLog: {
    deviceId: string;
    /** Shows the values of this function instead of all that happened to the device. */
    funNo?: string;
    isNewPage?: boolean;
  };
  DeviceScene: { deviceId: string };
};

export const routes: Rows<Params> = {
  DeviceDetail: { screen: () => import('./DeviceDetail') },
  DeviceLog: { title: ['fixed', 'log'], stacks: ['main', 'config'], screen: () => import('./log/Journal') },
  DeviceScene: { title: ['fixed', 'scene_list'], stacks: ['main', 'config'], screen: () => import('./scenes/DeviceScene') },
};
