import { useNavigation, type EventArg, type NavigationAction } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { confirm } from '#/common/ask/confirm';
import { textNow } from '#/locales/text';

type Removal = EventArg<'beforeRemove', true, { action: NavigationAction }>;

/**
 * Asks before the user leaves this screen by Back, a swipe or a link while `isUnsaved` says that changes would be lost.
 * It doesn't ask when all screens close, because then the home was switched or lost.
 */
export function useUnsavedChanges(isUnsaved: () => boolean) {
  const navigation = useNavigation();
  const mayLeave = useRef(false);

  const ask = useEffectEvent(async (removal: Removal) => {
    const { action } = removal.data;
    if (mayLeave.current || action.type === 'POP_TO_TOP' || !isUnsaved()) return;
    removal.preventDefault();
    mayLeave.current = await confirm({ content: textNow('leave_unsaved_tip'), okText: textNow('exit'), danger: true });
    if (mayLeave.current) navigation.dispatch(action);
  });

  useEffect(() => navigation.addListener('beforeRemove', (removal) => void ask(removal)), [navigation]);
}
