import { createContext, use } from 'react';

/** What the list around a tile makes of it. */
export type Handling = { disabled: boolean; still?: boolean; onPress?: () => void; onLongPress?: () => void };

export const HandlingContext = createContext<Handling>({ disabled: false });

/** True while the list is being edited or only shown: no control of a tile may act. */
export const useDisabledOperation = () => use(HandlingContext).disabled;

/** True for a card that is ticked or dragged: it has no controls, and asks nothing of its device. */
export const useStill = () => !!use(HandlingContext).still;
