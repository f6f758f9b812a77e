import type { Rows } from '#/navigation/row';

type Params = {
  GateLockConfigScreen: { deviceId: string; title?: string; isDsm?: boolean; refreshData?: () => void };
  LvmiWorkConfig: { deviceId: string };
  LvmiHumanStatistics: { deviceId: string; title?: string };
  AreaConfig: { deviceId: string };
};

export const routes: Rows<Params> = {
  GateLockConfigScreen: { title: ['joined', 'door_lock', 'user_setting'] },
  LvmiWorkConfig: { title: ['fixed', 'work_mode'] },
  LvmiHumanStatistics: { title: ['present', 'statistics'] },
  AreaConfig: { title: ['fixed', 'combined_area_setting'] },
};
