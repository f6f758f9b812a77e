export const screens = {
  Home: () => import('./Home'),
};
