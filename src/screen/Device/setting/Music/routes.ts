import type { Rows } from '#/navigation/row';

type Params = {
  YodarHost: { deviceId: string };
  YodarChannel: { deviceId: string };
  BackNewHost: { deviceId: string };
  BackNewPush: { deviceId: string };
  BackNewCascade: { deviceId: string };
};

export const routes: Rows<Params> = {
  YodarHost: { title: ['fixed', 'host_information'], screen: () => import('./YodarHost') },
  YodarChannel: { title: ['fixed', 'push_settings'], screen: () => import('./YodarChannel') },
  BackNewHost: { title: ['fixed', 'host_information'], screen: () => import('./BackNewHost') },
  BackNewPush: { title: ['fixed', 'push_settings'], screen: () => import('./BackNewPush') },
  BackNewCascade: { title: ['fixed', '级联设置'], forAdmins: true, screen: () => import('./BackNewCascade') },
};
