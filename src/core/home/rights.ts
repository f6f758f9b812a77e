import { getLoginNumber } from '../account/session';
import { host } from '../host';
import { getSceneListFlags } from './scenes';

/** Whether the user may change the home: the settings of its devices, its scenes and rooms. Undefined until the service has said. */
export function mayEditHome() {
  const { login, asked, canOperate } = getSceneListFlags();
  return login === getLoginNumber() ? (asked ?? canOperate) : undefined;
}

/** Ask it at the tap, before anything opens that would end in a change of the home. Whoever may not make it is told. */
export function isEditRefused() {
  const isRefused = mayEditHome() === false;
  if (isRefused) host.toast(host.text('needs_admin'));
  return isRefused;
}

/** `onPress={asAdmin(rename)}`: for others than administrators the tap only says that they need the right. */
export const asAdmin =
  <Given extends unknown[]>(edit: (...given: Given) => unknown) =>
  (...given: Given) => {
    if (!isEditRefused()) void edit(...given);
  };
