import { useNavigation, type EventArg, type NavigationAction } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { confirm } from '#/common/ask/confirm';
import { textNow } from '#/locales/text';
import { isOwnLeave } from './useLeave';

type Removal = EventArg<'beforeRemove', true, { action: NavigationAction }>;

const ask = () => confirm({ content: textNow('leave_unsaved_tip'), okText: textNow('exit'), danger: true });

/** One for each open screen that may hold changes. */
const holders = new Set<() => boolean>();

/** Whether all screens may close. The user is asked as by Back if changes would be lost. */
export const mayLeaveAll = async () => ![...holders].some((isUnsaved) => isUnsaved()) || (await ask());

/**
 * Asks before the user leaves this screen by Back, a swipe or a link while `isUnsaved` says that changes would be lost.
 * It doesn't ask when the screen closes itself by `useLeave` or `useAnswer`, nor when all screens close, because then the home was lost,
 * or the user has been asked by `mayLeaveAll`.
 */
export function useUnsavedChanges(isUnsaved: () => boolean) {
  const navigation = useNavigation();
  const mayLeave = useRef(false);

  const holdsChanges = useEffectEvent(isUnsaved);
  const hold = useEffectEvent(async (removal: Removal) => {
    const { action } = removal.data;
    if (mayLeave.current || action.type === 'POP_TO_TOP' || isOwnLeave(action) || !isUnsaved()) return;
    removal.preventDefault();
    mayLeave.current = await ask();
    if (mayLeave.current) navigation.dispatch(action);
  });

  useEffect(() => navigation.addListener('beforeRemove', (removal) => void hold(removal)), [navigation]);
  useEffect(() => {
    const holder = () => holdsChanges();
    holders.add(holder);
    return () => void holders.delete(holder);
  }, []);
}
