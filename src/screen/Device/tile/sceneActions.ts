import { toast } from '#/common/overlay/toast';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow, type TextKey } from '#/locales/text';
import { push } from '#/navigation/goTo';
import { SceneTypeEnum } from '#/service/kinds';
import type { SceneRecord } from '#/service/records';

const editorTitles: Partial<Record<number, TextKey>> = { [SceneTypeEnum.Loop]: 'action_cycle', [SceneTypeEnum.Switch]: 'action_switch' };

type Owner = {
  roomId?: string;
  /** Closes the dialog in which the list stands: when an editor opens, and after a deletion. */
  close?: () => void;
};

/** What a list does with its scenes. Requests show their own failures, which leave the lists as they are. */
export function sceneActions({ roomId: structId = '', close }: Owner = {}) {
  function add(manual: boolean) {
    close?.();
    // An editor may be open further down, with changes that returning to it would discard.
    push('AddSceneScreen', { structId, clientClick: manual ? 1 : 0, deviceScene: true });
  }

  function edit({ uuid: sceneId, sceneType }: SceneRecord, isCopy = false) {
    const title = textNow(editorTitles[sceneType ?? 0] ?? 'combined_edit_scene');
    push('AddSceneScreen', { structId, sceneId, sceneType, title, isCopy });
    close?.();
  }

  async function remove({ uuid: sceneId, name = '' }: SceneRecord) {
    const questions = await import('#/common/overlay/confirm').catch(() => toast(textNow('loadFailed')));
    if (!questions) return;
    const question = { title: textNow('combined_delete_scene'), content: textNow('confirm_delete_named', { name }) };
    if (!(await questions.systemAlert({ ...question, okText: textNow('ok1'), danger: true }))) return;
    await ServiceApi.delScene({ sceneId });
    close?.();
  }

  const ofCard = (scene: SceneRecord) => ({
    uuid: scene.uuid,
    record: scene,
    type: 'device' as const,
    edit: (isCopy: boolean) => edit(scene, isCopy),
    deleteScene: () => void remove(scene).catch(() => {}),
    onHide: (hideStatus: number) => void ServiceApi.setSceneHideStatus({ sceneId: scene.uuid, hideStatus }).catch(() => {}),
  });

  return { add, edit, ofCard };
}
