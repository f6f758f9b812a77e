import { createContext } from 'react';

/** Told when a finger comes down on a control and when it leaves, so that a pager around it stands still meanwhile. */
export const HoldContext = createContext<(held: boolean) => void>(() => {});
