import { UnitType, type UnitRef } from '#/service/main';
import type { Context } from '../cloud/context';
import { favouritesOf, isFavourite, setFavourites, unfavour } from '../cloud/favourites';
import { homesSeenBy } from '../cloud/guests';
import { text, type Handlers } from '../cloud/handler';
import { unitOf } from '../cloud/records';
import { inOrder, listOf } from '../cloud/things';
import { bannersOf, weatherOf } from '../cloud/weather';
import { roomsOf, type Home } from '../world';

const RECOMMENDED = 8;

const unitsOf = (context: Context, refs: UnitRef[]) => refs.flatMap((ref) => unitOf(context, ref) ?? []);

const shownIn = (home: Home) => [
  ...home.scenes
    .filter(({ hideStatus }) => !hideStatus)
    .map(({ sceneId, sceneName }) => ({ type: UnitType.scene, uuid: sceneId, name: sceneName })),
  ...home.devices.filter(({ hideStatus }) => !hideStatus).map(({ deviceId, name }) => ({ type: UnitType.device, uuid: deviceId, name })),
  ...roomsOf(home).map(({ structId, structName }) => ({ type: UnitType.room, uuid: structId, name: structName })),
];

/** A few scenes and devices that are not on the main page yet. */
function recommended(context: Context) {
  const { home } = context;
  const others = (type: UnitRef['type']) => shownIn(home).filter((unit) => unit.type === type && !isFavourite(context, type, unit.uuid));
  return unitsOf(context, [...others(UnitType.scene).slice(0, 2), ...others(UnitType.device)].slice(0, RECOMMENDED));
}

function search(context: Context, key: string, limit: number) {
  const word = key.trim().toLowerCase();
  return {
    list: unitsOf(
      context,
      shownIn(context.home)
        .filter(({ name }) => word && name.toLowerCase().includes(word))
        .slice(0, limit),
    ),
  };
}

const keyOf = ({ type, uuid }: UnitRef) => `${type} ${uuid}`;

export const mainPage: Handlers<'main'> = {
  /** The app learns from this answer which home is its own, so a home that is gone is no failure here. */
  getMainPage(_, asked) {
    const homes = homesSeenBy(asked.world, asked.account);
    const home = homes.find(({ homeId }) => homeId === text(asked.request.headers.homeid)) ?? homes[0];
    if (!home) return { homeId: '', homeList: [], list: [], recomList: [] };
    const context = Object.create(asked, { home: { value: home } }) as Context;
    return {
      homeId: home.homeId,
      homeName: home.homeName,
      homeList: homes.map(({ homeId, homeName }) => ({ label: homeName, value: homeId })),
      list: unitsOf(context, favouritesOf(context)),
      recomList: recommended(context),
      banners: bannersOf(context),
      weather: weatherOf(context),
      homeSyncTime: home.stamps,
      supportHttpPost: true,
    };
  },

  getRecomBanners: (_, context) => bannersOf(context),
  getSuggestSearchUnits: (_, context) => ({ list: recommended(context) }),
  searchUnitsTop: ({ key }, context) => search(context, key, 10),
  searchUnits: ({ key }, context) => search(context, key, 500),

  sortMainPageUnits({ body }, context) {
    setFavourites(context, inOrder(favouritesOf(context), keyOf, listOf(body).map(keyOf)));
  },

  unFavMainPageUnits({ body }, context) {
    for (const { type, uuid } of listOf(body)) unfavour(context, type, [uuid]);
  },
};
