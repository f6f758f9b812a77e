export const screens = {
  WebViewScreen: () => import('./WebViewScreen'),
};
