export const screens = {
  ModifyParamScreen: () => import('./ModifyParamScreen'),
  WebViewScreen: () => import('./WebViewScreen'),
};
