export const screens = {
  DeviceDetail: () => import('./page/DeviceDetail'),
  DeviceLog: () => import('./page/log/Journal'),
  DeviceScene: () => import('./page/scenes/DeviceScene'),
};
