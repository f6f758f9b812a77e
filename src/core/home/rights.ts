import { getLoginNumber } from '../account/session';
import { app } from '../app';
import { getSceneListFlags, useSceneListFlags } from './scenes';

const rightIn = ({ login, asked, canOperate }: ReturnType<typeof getSceneListFlags>) =>
  login === getLoginNumber() ? (asked ?? canOperate) : undefined;

/** Whether the user may change the home: the settings of its devices, its scenes and rooms. Undefined until the service has said. */
export const mayEditHome = () => rightIn(getSceneListFlags());
export const useMayEditHome = () => rightIn(useSceneListFlags());

/**
 * Call it at the tap, before anything opens that would end in a change of the home. Who may not make it gets a toast.
 * For another home than the current one, `may` gives what that home's own answer says.
 */
export function isEditRefused(may = mayEditHome) {
  const isRefused = may() === false;
  if (isRefused) app.toast(app.text('needs_admin'));
  return isRefused;
}

/** `onPress={adminOnly(rename)}`: for others than administrators the tap only says that they need the right. */
export const adminOnly =
  <Given extends unknown[]>(edit: (...given: Given) => unknown, may = mayEditHome) =>
  (...given: Given): unknown =>
    isEditRefused(may) ? undefined : edit(...given);
