import { show } from '#/common/overlay/show';
import { getHomeDisplay, setHomeDisplay } from '#/core/home/homeDisplay';
import { ServiceApi } from '#/core/request/ServiceApi';
import { getHomeId, rememberHome } from '#/core/account/session';
import { loadHomePage } from '../load';
import { showDefaultOftenUnitListPopup } from './DefaultFavourites';
import { RecommendSettings, type SetUp } from './RecommendSettings';
import { setHomeRecommendSettingPopupShown } from '../settings';

let openFor: string | undefined;

/** Going back stores nothing, so that the home gets the offer again. */
async function showRecommendSettingPopup(homeId: string) {
  openFor = homeId;
  const answer = await show<SetUp | 'skip'>((close) => <RecommendSettings initial={getHomeDisplay(homeId)} onAnswer={close} />, {
    onGone: () => (openFor = undefined),
  }).answer;
  if (!answer) return undefined;
  setHomeRecommendSettingPopupShown(homeId);
  if (answer === 'skip') return undefined;
  setHomeDisplay(homeId, answer.display);
  return answer;
}

const applyDefaultFavourites = () =>
  ServiceApi.applyHomeFavConfig({}, { loading: true }).then(
    () => loadHomePage({ loading: true }),
    // The request shows its own failure.
    () => {},
  );

/** Offers the set-up of a home. A link or a push may change the home meanwhile, whose favourites an import would then overwrite. */
export async function offerRecommendSettings(homeId: string) {
  if (openFor === homeId) return;
  const setUp = await showRecommendSettingPopup(homeId);
  if (setUp?.importRecommend && homeId === getHomeId()) await applyDefaultFavourites();
}

export async function importDefaultFavourites() {
  const isSameHome = rememberHome();
  if ((await showDefaultOftenUnitListPopup({ needConfirm: true })) && isSameHome()) await applyDefaultFavourites();
}
