import type { UnitRef } from '#/service/main';
import type { Context } from '../cloud/context';
import { setFavourites } from '../cloud/favourites';
import type { Handlers } from '../cloud/handler';
import { unitOf } from '../cloud/records';
import { inOrder, managedHome } from '../cloud/things';
import { newId } from '../world';

const keyOf = ({ type, uuid }: UnitRef) => `${type}_${uuid}`;

function suggest(context: Context, change: (old: UnitRef[]) => readonly UnitRef[]) {
  const home = managedHome(context);
  const once = new Map(change(home.suggested ?? []).map(({ type, uuid }) => [keyOf({ type, uuid }), { type, uuid }]));
  // Also those that a guest can't see. Answers leave out what the caller can't see, or what is gone.
  home.suggested = [...once.values()];
}

/** The favourites that a home suggests to its members, and its configuration records. */
export const homeConfig: Handlers<'main'> & Handlers<'home'> = {
  getHomeFavConfigList: (_, context) => (context.home.suggested ?? []).flatMap((ref) => unitOf(context, ref) ?? []),
  addHomeFavConfig: ({ body }, context) => suggest(context, (old) => [...old, ...body]),
  unHomeFavConfig: ({ body }, context) => suggest(context, (old) => old.filter((ref) => !body.map(keyOf).includes(keyOf(ref)))),
  sortHomeFavConfig: ({ body }, context) => suggest(context, (old) => inOrder(old, keyOf, body.map(keyOf))),

  applyHomeFavConfig(_, context) {
    const suggested = (context.home.suggested ?? []).filter((ref) => unitOf(context, ref));
    setFavourites(context, suggested);
  },

  getHomeConfig: (_, { home }) => home.configs ?? [],

  addOrUpdateConfig({ body: { type, deviceConfig } }, context) {
    const home = managedHome(context);
    const { world, account } = context;
    const configs = (home.configs ??= []);
    const old = configs.find((each) => each.type === type);
    if (old) old.deviceConfig = deviceConfig;
    else configs.push({ id: newId(world), homeId: home.homeId, memberId: account.memberId, type, deviceConfig });
  },
};
