export const screens = {
  Login: () => import('./Login'),
  Register: () => import('./Register'),
  ForgetPwd: () => import('./ForgetPwd'),
  ModifyPwd: () => import('./ModifyPwd'),
};
