import { isObject } from '#/core/request/readers';
import type { WidgetCardItem } from '#/service/card';
import { isCardKind, textOf, type CardKind, type WidgetConfig, type WidgetFields } from './config';
import type { WidgetHome } from './homes';

export const MAX_CARDS = 8;

/** All cards of a group belong to its one home. */
export type GroupWidgetCard = { type: CardKind; data: WidgetCardItem };

export const cardKey = ({ type, data }: GroupWidgetCard) => `${type}:${data.uuid}`;

/** Appends those that the list lacks. The limit is checked when saving, so that the user decides which cards go. */
export function withCards(cards: readonly GroupWidgetCard[], added: readonly GroupWidgetCard[]) {
  const all = [...cards, ...added];
  const keys = all.map(cardKey);
  return all.filter((card, index) => keys.indexOf(cardKey(card)) === index);
}

/** The cards of a stored record. An id without a known kind or without an item gives none. */
export function cardsOf({ uuids, type: kinds, data: items }: WidgetConfig) {
  if (!Array.isArray(uuids) || !isObject(kinds) || !isObject(items)) return [];
  const cards = uuids.map(textOf).flatMap((uuid): GroupWidgetCard[] => {
    const type = kinds[uuid];
    const item = items[uuid];
    return isCardKind(type) && isObject(item) ? [{ type, data: { ...item, uuid } }] : [];
  });
  return withCards([], cards);
}

/** The fields that a group widget stores. An empty group has none, and can't be saved. */
export function groupFields(cards: readonly GroupWidgetCard[], { homeId, homeName }: WidgetHome): WidgetFields | undefined {
  if (cards.length === 0) return undefined;
  return {
    homeId,
    homeName,
    uuid: null,
    uuids: cards.map(({ data }) => data.uuid),
    type: Object.fromEntries(cards.map(({ type, data }) => [data.uuid, type])),
    data: Object.fromEntries(cards.map(({ data }) => [data.uuid, { ...data, homeId, selected: true }])),
  };
}
