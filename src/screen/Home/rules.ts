import type { MainPageInfo } from '#/service/main';

/** Up to this number, homes are easily found in the switcher. */
const FEW_HOMES = 10;

export const offersHomeManagement = (homeCount: number) => homeCount > FEW_HOMES;

/**
 * Whether a switch to `homeId` has to load the main page. `asked` are the homes for which a load is under way: one for this home is enough,
 * and one without a home (the empty id) is the very request whose answer has named this home.
 */
export const switchNeedsLoad = (homeId: string, asked: readonly string[]) => !(asked.includes(homeId) || asked.includes(''));

/** A home is offered its set-up while it is known to have no favourites, until that was skipped or confirmed. */
export const needsSetUp = (page: MainPageInfo | undefined, shown: string | undefined) =>
  !!page?.homeId && !page.list?.length && shown !== '1';
