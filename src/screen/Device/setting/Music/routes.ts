import type { Rows } from '#/navigation/row';

type Params = {
  YodarHost: { deviceId: string };
  YodarChannel: { deviceId: string };
  BackNewHost: { deviceId: string };
  BackNewPush: { deviceId: string };
  BackNewCascade: { deviceId: string };
};

export const routes: Rows<Params> = {
  YodarHost: { title: ['fixed', 'host_information'] },
  YodarChannel: { title: ['fixed', 'push_settings'] },
  BackNewHost: { title: ['fixed', 'host_information'] },
  BackNewPush: { title: ['fixed', 'push_settings'] },
  BackNewCascade: { title: ['fixed', '级联设置'] },
};
