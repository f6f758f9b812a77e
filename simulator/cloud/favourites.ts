// Each person has their own main page. It shows the owner's favourites until they first change it.
import type { UnitRef } from '#/service/main';
import type { Context } from './context';

type Caller = Pick<Context, 'home' | 'account'>;

export const favouritesOf = ({ home, account }: Caller) => home.memberFavourites?.[account.memberId] ?? home.favourites;

export function setFavourites({ home, account }: Caller, units: UnitRef[]) {
  if (account.memberId === home.ownerId && !home.memberFavourites?.[account.memberId]) home.favourites = units;
  else home.memberFavourites = { ...home.memberFavourites, [account.memberId]: units };
}

export const isFavourite = (caller: Caller, type: UnitRef['type'], uuid: string) =>
  favouritesOf(caller).some((each) => each.type === type && each.uuid === uuid);

export function favour(caller: Caller, type: UnitRef['type'], ids: readonly string[]) {
  const added = [...new Set(ids)].filter((uuid) => !isFavourite(caller, type, uuid));
  setFavourites(caller, [...favouritesOf(caller), ...added.map((uuid) => ({ type, uuid }))]);
}

export function unfavour(caller: Caller, type: UnitRef['type'], ids: readonly string[]) {
  const kept = favouritesOf(caller).filter((unit) => unit.type !== type || !ids.includes(unit.uuid));
  setFavourites(caller, kept);
}
