export const screens = {
  DeviceDetail: () => import('./page/DeviceDetail'),
  DeviceScene: () => import('./page/scenes/DeviceScene'),
};
