import { useRef, useState } from 'react';
import { confirm } from '#/common/overlay/confirm';
import { toast } from '#/common/overlay/toast';
import { rememberHome } from '#/core/account/session';
import { emitMsg } from '#/core/events/bus';
import { sceneListCache } from '#/core/home/scenes';
import { useCreation } from '#/core/loading/useCreation';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow } from '#/locales/text';
import { useLeave } from '#/navigation/useLeave';
import { closeKeyboard } from '#/platform/KeyboardAvoidingView';
import type { SceneForm } from '#/service/ai.types';
import { listScenesLike } from './listScenes';
import type { FormStore } from './lists';
import type { Opening } from './load';
import { problemOf, requestOf, screensToClose } from './save';
import { sceneKindOf } from './sceneKinds';
import { hasDeletedRow, isSceneGone } from './targets';
import { useStoredScene } from './useStoredScene';

const DEBOUNCE_MS = 500;

/** `save` runs once, half a second after the last tap of a burst, even if the user has left the editor by then. */
export function useSaveScene(store: FormStore, form: SceneForm, opening: Opening, loaded?: Partial<SceneForm>) {
  const [saving, setSaving] = useState(false);
  const isSaving = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const leave = useLeave();
  const leaveWithOpeners = useLeave(screensToClose(form, opening));
  const create = useCreation(listScenesLike(form), { loading: false });
  const stored = useStoredScene(opening, loaded);

  function markSaving(underWay: boolean) {
    if (underWay) closeKeyboard();
    isSaving.current = underWay;
    setSaving(underWay);
  }

  async function send(body: SceneForm, isSameHome: () => boolean) {
    if (sceneKindOf(body.sceneType).deletedWhenEmpty && body.resultList.length === 0) {
      if (body.sceneId) await ServiceApi.delScene({ sceneId: body.sceneId });
      return leave();
    }
    const isSaved = body.sceneId
      ? isAccepted(stored.save(body))
      : create({ ...body, name: body.sceneName }, async (options) => ServiceApi.saveScene({ body }, options));
    if (!(await isSaved)) {
      // The user has been told, and may try again at once. Without an answer, the next question takes as long as the save did.
      markSaving(false);
      const isGone = !!body.sceneId && (await isSceneGone(body.sceneId));
      const triesAgain = isSaving.current || timer.current !== undefined;
      // The second time it asks whether to save the edits as a new scene.
      if (isGone && isSameHome() && !triesAgain) await saveNow(isSameHome);
      return;
    }
    toast(textNow('save_success'), 'center');
    emitMsg('scene_saved', { isManual: body.clientClick === 1 });
    leaveWithOpeners();
  }

  async function saveNow(isSameHome: () => boolean) {
    timer.current = undefined;
    if (isSaving.current) return toast(`${textNow('saving')}...`);
    const problem = problemOf(store.get()) ?? (hasDeletedRow(store.get()) ? 'remove_deleted_rows' : undefined);
    if (problem) return toast(textNow(problem));
    const isDeleted = !opening.isCopy && sceneListCache.isRemoved(opening.sceneId);
    if (isDeleted && !(await confirm({ content: textNow('scene_deleted_save_anew'), okText: textNow('save') }))) return;
    markSaving(true);
    const hasOtherVersion = isDeleted ? Promise.resolve(false) : stored.hasOtherVersion();
    if (!(await isAccepted(hasOtherVersion))) return markSaving(false);
    if (await hasOtherVersion) {
      // While it asks, the editor isn't locked: a dialog that another one replaces is never answered.
      markSaving(false);
      if (!(await confirm({ content: textNow('scene_saved_elsewhere'), okText: textNow('save') }))) return;
      markSaving(true);
    }
    if (!isSameHome()) return;
    // After a success the mark stays, because the editor is still there while it slides away.
    send(requestOf(store.get(), opening.isCopy || isDeleted), isSameHome).catch(() => markSaving(false));
  }

  function save() {
    const isSameHome = rememberHome();
    clearTimeout(timer.current);
    timer.current = setTimeout(() => isSameHome() && void saveNow(isSameHome), DEBOUNCE_MS);
  }

  return { save, saving };
}
