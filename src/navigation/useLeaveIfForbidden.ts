import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { toast } from '#/common/overlay/toast';
import { textNow, type TextKey } from '#/locales/text';
import { useLeave } from './useLeave';

/** Closes this screen with a reason, as soon as it is known that the user can do nothing here. One that is closing already says nothing. */
export function useLeaveIfForbidden(isForbidden: boolean, reason: TextKey) {
  const leave = useLeave();
  const isInFront = useIsFocused();
  const turnAway = useEffectEvent(() => {
    toast(textNow(reason), 'center');
    leave();
  });
  useEffect(() => {
    if (isForbidden && isInFront) turnAway();
  }, [isForbidden, isInFront]);
}
