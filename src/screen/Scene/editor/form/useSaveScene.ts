import { useRef, useState } from 'react';
import { confirm } from '#/common/ask/confirm';
import { toast } from '#/common/ask/toast';
import { markHome } from '#/core/account/session';
import { sceneListCache } from '#/core/home/scenes';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow } from '#/locales/text';
import { useLeave } from '#/navigation/useLeave';
import type { SceneForm } from '#/service/ai.types';
import type { FormStore } from './lists';
import type { Opening } from './load';
import { problemOf, requestOf, screensToClose } from './save';
import { sceneKindOf } from './sceneKinds';
import { useOtherVersion } from './useOtherVersion';

const DEBOUNCE_MS = 500;

/** `save` runs once, half a second after the last tap of a burst, even if the user has left the editor by then. `isSaving` says so from that tap on. */
export function useSaveScene(store: FormStore, form: SceneForm, opening: Opening, loaded?: Partial<SceneForm>) {
  const [saving, setSaving] = useState(false);
  const isSaving = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const leave = useLeave();
  const leaveWithOpeners = useLeave(screensToClose(form, opening));
  const hasOtherVersion = useOtherVersion(opening, loaded);

  function mark(underWay: boolean) {
    isSaving.current = underWay;
    setSaving(underWay);
  }

  async function send(body: SceneForm) {
    if (sceneKindOf(body.sceneType).deletedWhenEmpty && body.resultList.length === 0) {
      if (body.sceneId) await ServiceApi.delScene({ sceneId: body.sceneId });
      return leave();
    }
    await ServiceApi.saveScene({ body });
    toast(textNow('save_success'), 'center');
    leaveWithOpeners();
  }

  async function saveNow() {
    timer.current = undefined;
    if (isSaving.current) return toast(`${textNow('saving')}...`);
    const problem = problemOf(store.get());
    if (problem) return toast(textNow(problem));
    const isDeleted = !opening.isCopy && sceneListCache.isRemoved(opening.sceneId);
    if (isDeleted && !(await confirm({ content: textNow('scene_deleted_save_anew'), okText: textNow('save') }))) return;
    mark(true);
    if (!isDeleted && (await hasOtherVersion())) {
      // While it asks, the editor isn't locked: a dialog that another one replaces is never answered.
      mark(false);
      if (!(await confirm({ content: textNow('scene_saved_elsewhere'), okText: textNow('save') }))) return;
      mark(true);
    }
    // After a success the mark stays, because the editor is still there while it slides away.
    send(requestOf(store.get(), opening.isCopy || isDeleted)).catch(() => mark(false));
  }

  function save() {
    const isSameHome = markHome();
    clearTimeout(timer.current);
    timer.current = setTimeout(() => isSameHome() && void saveNow(), DEBOUNCE_MS);
  }

  return { save, saving, isSaving: () => isSaving.current || timer.current !== undefined };
}
