import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { invalidate } from '#/core/events/changes';
import { isAccepted } from '#/core/request/accepted';
import type { Topics } from '#/service/row';

/**
 * Saves each new order of a list at once. What shows `topics` loads again only when the screen closes, by whatever way, and all orders are
 * answered: reloading the page below after every drop would slow the next drag. So the rows of these requests name no changes.
 */
export function useSaveOrder(topics: Topics) {
  const navigation = useNavigation();
  const last = useRef<Promise<boolean>>(undefined);

  const onLeave = useEffectEvent(() => void last.current?.then(() => invalidate(topics)));
  useEffect(() => navigation.addListener('beforeRemove', () => onLeave()), [navigation]);

  /** Orders leave one after the other, so that an older one can't overtake a newer one. None follows the user into another home. */
  return function saveOrder(send: () => Promise<unknown>) {
    const before = last.current ?? Promise.resolve(true);
    last.current = before.then(() => isAccepted(send()));
    return last.current;
  };
}
