import { useNavigation, useRoute, type EventArg, type NavigationAction } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { confirm } from '#/common/overlay/confirm';
import { textNow } from '#/locales/text';
import { openForms } from './goTo';
import { isOwnLeave } from './useLeave';

type Removal = EventArg<'beforeRemove', true, { action: NavigationAction }>;

/** Whether a form may close. The user is asked if changes would be lost. */
export const mayLeave = async (isUnsaved: () => boolean) =>
  !isUnsaved() || confirm({ content: textNow('leave_unsaved_tip'), okText: textNow('exit'), danger: true });

/** The same for all screens at once. */
export const mayLeaveAll = async () => mayLeave(() => [...openForms].some(({ isUnsaved }) => isUnsaved()));

/** The user has agreed, which holds for every form that closes now. */
let hasAgreed = false;

/**
 * Asks before the user leaves this screen by Back, a swipe or a link while `isUnsaved` says that changes would be lost.
 * It doesn't ask when the screen closes itself by `useLeave` or `useAnswer`, nor when all screens close, because then the home was lost,
 * or the user has been asked by `mayLeaveAll`.
 */
export function useUnsavedChanges(isUnsaved: () => boolean) {
  const navigation = useNavigation();
  const { name: route, key } = useRoute();

  const holdsChanges = useEffectEvent(isUnsaved);
  const askFirst = useEffectEvent(async (removal: Removal) => {
    const { action } = removal.data;
    if (hasAgreed || action.type === 'POP_TO_TOP' || isOwnLeave(action) || !isUnsaved()) return;
    removal.preventDefault();
    if (!(await mayLeave(isUnsaved))) return;
    hasAgreed = true;
    navigation.dispatch(action);
    hasAgreed = false;
  });

  useEffect(() => navigation.addListener('beforeRemove', (removal) => void askFirst(removal)), [navigation]);
  useEffect(() => {
    const form = { route, key, isUnsaved: () => holdsChanges(), mayLeaveAll };
    openForms.add(form);
    return () => void openForms.delete(form);
  }, [route, key]);
}
