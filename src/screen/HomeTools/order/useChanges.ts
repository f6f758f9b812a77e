import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { markHome } from '#/core/account/session';
import { isAccepted } from '#/core/request/accepted';

/**
 * The requests of a screen that saves each change at once. When the screen closes, by whatever way, `refreshData` is called as soon as
 * all of them are answered: any earlier, the caller would load the old state.
 */
export function useChanges(refreshData: (() => void) | undefined) {
  const navigation = useNavigation();
  const pending = useRef<Promise<unknown>>(Promise.resolve());
  const lastOrder = useRef<Promise<unknown>>(Promise.resolve());

  const onLeave = useEffectEvent(() => void pending.current.then(refreshData));
  useEffect(() => navigation.addListener('beforeRemove', () => onLeave()), [navigation]);

  /** Resolves with whether the service accepted it. */
  function accepted(request: Promise<unknown>) {
    const outcome = isAccepted(request);
    pending.current = Promise.all([pending.current, outcome]);
    return outcome;
  }

  /** Orders leave one after the other, so that an older one can't overtake a newer one. None follows the user into another home. */
  function saveOrder(send: () => Promise<unknown>) {
    const isSameHome = markHome();
    const outcome = lastOrder.current.then(() => isSameHome() && accepted(send()));
    pending.current = Promise.all([pending.current, outcome]);
    lastOrder.current = outcome;
    return outcome;
  }

  return { accepted, saveOrder };
}
