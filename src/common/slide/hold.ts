import { createContext } from 'react';

/** Told when a finger comes down on a control and when it leaves, so that a pager around it stands still meanwhile. */
export const HoldContext = createContext<(held: boolean) => void>(() => {});

/** True inside a row that can be swiped. The swipe begins at the row's end, where a switch must not react to it. */
export const SwipedContext = createContext(false);
