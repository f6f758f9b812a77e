import { createContext } from 'react';

/** True on a screen that another one covers. */
export const Covered = createContext(false);
