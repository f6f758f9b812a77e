export const screens = {
  DeviceDetail: () => import('./page/DeviceDetail'),
};
