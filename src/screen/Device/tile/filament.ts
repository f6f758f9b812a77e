import { easeOut } from '#/platform/motion';

const comingOn = { transitionProperty: 'all', transitionDuration: '220ms', transitionTimingFunction: easeOut } as const;
const goingOut = { transitionProperty: 'all', transitionDuration: '420ms', transitionTimingFunction: 'ease-in-out' } as const;

/** The style for what lights up: it comes on quickly and goes out slowly. */
export const filament = (lit: boolean) => (lit ? comingOn : goingOut);
