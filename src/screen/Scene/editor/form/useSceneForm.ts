import { useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react';
import { getMemberId, getToken } from '#/core/account/session';
import { checkValMapEmpty } from '#/core/format/check';
import { contentOf } from '#/core/format/content';
import { useScreenHome } from '#/core/loading/screenHome';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import type { SceneForm } from '#/service/ai.types';
import { continueAfterSignIn, takeKeptEdits } from './keptEdits';
import { createFormStore } from './lists';
import { mergeEdits, prepareForm, type Opening } from './load';
import { askAboutUnknown } from './targets';

/** Which tab of a state is open. */
const SHOWN_TAB = 'showType';

/** A new scene is `ready` at once. An existing one only when it has loaded: saving the defaults would overwrite or delete it. */
export function useSceneForm(opening: Opening) {
  const [start] = useState(() => prepareForm(opening));
  const [kept] = useState(takeKeptEdits);
  const [store] = useState(() => createFormStore(kept ?? start));
  const form = useSyncExternalStore(store.subscribe, store.get);
  const { sceneId, tempId, structId, sceneType } = opening;
  /** The form without the user's edits. */
  const unedited = useRef(start);
  const isEdited = () => contentOf(store.get(), SHOWN_TAB) !== contentOf(unedited.current, SHOWN_TAB);

  const opened = useRef<Partial<SceneForm>>(undefined);
  const { data, failed, reload } = useLoad(async () => {
    const response = await ServiceApi.getSceneForm({ sceneId, tempId, structId, sceneType });
    if (typeof response !== 'object' || checkValMapEmpty(response)) throw new Error('The response holds no scene.');
    // A later answer, as after a change of rights, must not touch what the user is editing, nor count as what they began with.
    if (opened.current) return opened.current;
    opened.current = response;
    unedited.current = prepareForm(opening, response);
    if (!kept) store.set(mergeEdits(unedited.current, start, store.get()));
    return response;
  });

  useEffect(() => (data ? askAboutUnknown(unedited.current) : undefined), [data]);

  const homeId = useScreenHome();
  const memberId = useRef('');
  useEffect(() => {
    // An expired login has none any more.
    memberId.current = getMemberId() || memberId.current;
  });
  const close = useEffectEvent(
    () => !getToken() && isEdited() && continueAfterSignIn(store.get(), opening, { memberId: memberId.current, homeId }),
  );
  useEffect(() => () => void close(), []);

  return { form, store, loaded: data, isEdited, ready: !sceneId || !!data, failed, reload };
}
