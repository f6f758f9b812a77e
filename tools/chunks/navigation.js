// Stands in for parts of the navigators that have nothing to do in this app.

/** Each route draws its own header. */
export const HeaderContainer = () => null;

/** The tab bar is ours, and no screen asks for its height. */
export const getTabBarHeight = () => 0;

/** `src/app/startState.ts` reads the address, so no state has to be waited for. */
export const useLinking = () => ({});
export const useThenable = () => [true];

/** For links in the navigators' own headers and bars. */
export const useLinkBuilder = () => ({ buildHref: () => undefined });
