import { createContext } from 'react';

/** Told when a finger comes down on a control and when it leaves, so that a pager around it stands still meanwhile. */
export const HoldContext = createContext<(held: boolean) => void>(() => {});

/** Inside a row that is swiped. The swipe begins at its end, where a switch must not take it for its own. */
export const SwipedContext = createContext(false);
