import { optionalText, setting } from '#/core/storage/setting';

const recommendPopupShown = setting((homeId: string) => `homeRecommendSettingPopupShown-${homeId}`, optionalText());
export const getHomeRecommendSettingPopupShown = recommendPopupShown.get;
export const setHomeRecommendSettingPopupShown = (homeId: string) => recommendPopupShown.set(homeId, '1');
