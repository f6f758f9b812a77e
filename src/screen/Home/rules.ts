import type { MainPageInfo } from '#/service/main';

/** So many homes are easily found in the switcher. */
const FEW_HOMES = 10;

export const offersHomeManagement = (homeCount: number) => homeCount > FEW_HOMES;

/**
 * Whether a switch to a home calls for a load, while loads are under way for the homes `asked`. The switcher has begun its own,
 * and who asked without a home is being told one by that very answer.
 */
export const switchNeedsLoad = (homeId: string, asked: readonly string[]) => !(asked.includes(homeId) || asked.includes(''));

/** A home is offered its set-up while it is known to have no favourites, until that was skipped or confirmed. */
export const needsSetUp = (page: MainPageInfo | undefined, shown: string | undefined) =>
  !!page?.homeId && !page.list?.length && shown !== '1';
