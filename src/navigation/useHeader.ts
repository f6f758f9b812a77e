import { createContext, use, useLayoutEffect, type ReactNode } from 'react';

/** What a screen may say about the header that its row in its area's `routes.ts` gives it. */
export type OwnHeader = {
  /** Wins over the row's rule. */
  title?: string;
  /** What the row's right button does. */
  onRight?: () => unknown;
  /** In place of the row's right buttons. */
  rightBtn?: ReactNode;
  /** Shows the order button of `CallPurchaseLog`. */
  showBuy?: boolean;
  /** Shows the button of `AddSceneScreen` that opens the scene's settings. */
  showSettings?: boolean;
};

/** Kept outside React, so that a change of the header never renders the screen again. */
export function createHeaderSlot() {
  let options: OwnHeader = {};
  let wake: (() => void) | undefined;
  return {
    get: () => options,
    set(next: OwnHeader) {
      options = next;
      wake?.();
    },
    follow: (follower: () => void) => {
      wake = follower;
      return () => (wake = undefined);
    },
  };
}

export const HeaderSlot = createContext(createHeaderSlot());

/** `useHeader({ onRight: save })`: the header always has the handlers of the screen's latest drawing. */
export function useHeader(own: OwnHeader) {
  const slot = use(HeaderSlot);
  useLayoutEffect(() => {
    slot.set(own);
    return () => slot.set({});
  }, [slot, own]);
}
