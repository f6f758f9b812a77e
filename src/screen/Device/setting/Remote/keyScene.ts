import { systemAlert } from '#/common/overlay/confirm';
import { isEditRefused } from '#/core/home/rights';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow } from '#/locales/text';
import { push } from '#/navigation/goTo';
import type { KeyBinding } from '#/service/device';
import { SceneTypeEnum } from '#/service/kinds';

/** Edits the scene of a remote's key, or begins one with the key as its trigger. */
export const openKeyScene = (binding: KeyBinding, title?: string) =>
  push('AddSceneScreen', {
    sceneType: binding.sceneType ?? SceneTypeEnum.Special,
    sceneId: binding.sceneId || undefined,
    item: binding,
    title,
  });

/** Asks, and deletes the key's scene. Says whether it is gone. */
export async function releaseKey(sceneId: string) {
  if (isEditRefused()) return;
  const question = { title: textNow('unbind'), content: textNow('to_release_button'), okText: textNow('ok1'), danger: true };
  return (await systemAlert(question)) && isAccepted(ServiceApi.delScene({ sceneId }));
}
