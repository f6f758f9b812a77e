import type { NoParams, Rows } from '#/navigation/row';

type Params = {
  Login: NoParams;
  Register: NoParams;
  ForgetPwd: NoParams;
  ModifyPwd: { type?: number | string };
};

export const routes: Rows<Params> = {
  Login: { stacks: ['login'], screen: () => import('./Login') },
  Register: { stacks: ['login'], screen: () => import('./Register') },
  ForgetPwd: { stacks: ['login'], screen: () => import('./ForgetPwd') },
  ModifyPwd: { stacks: ['main', 'login'], screen: () => import('./ModifyPwd') },
};
