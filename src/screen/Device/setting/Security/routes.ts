import type { Rows } from '#/navigation/row';

type Params = {
  GateLockConfigScreen: { deviceId: string; title?: string; isDsm?: boolean };
  LvmiWorkConfig: { deviceId: string };
  LvmiHumanStatistics: { deviceId: string; title?: string };
  AreaConfig: { deviceId: string };
};

export const routes: Rows<Params> = {
  GateLockConfigScreen: { title: ['joined', 'door_lock', 'user_setting'], forAdmins: true, screen: () => import('./GateLockConfigScreen') },
  LvmiWorkConfig: { title: ['fixed', 'work_mode'], screen: () => import('./LvmiWorkConfig') },
  LvmiHumanStatistics: { title: ['present', 'statistics'], screen: () => import('./LvmiHumanStatistics') },
  AreaConfig: { title: ['fixed', 'combined_area_setting'], screen: () => import('./AreaConfig') },
};
