// What the native host starts the window with, and the record that it keeps for each widget.
import { checkParseJson } from '#/core/format/check';
import { isObject } from '#/core/request/readers';
import type { WidgetCardItem } from '#/service/card';

export type CardKind = 'device' | 'scene';
export type WidgetKind = CardKind | 'group';

/** The window's launch properties. */
export type WidgetParams = {
  appWidgetId?: unknown;
  /** Any of these three may name the kind. */
  index?: unknown;
  widgetType?: unknown;
  type?: unknown;
  /** Either names the kind by being there, even as null. */
  scene?: unknown;
  device?: unknown;
  /** The stored record. */
  configJson?: string;
  /** Where a widget without a record begins. */
  homeId?: unknown;
};

type Item = WidgetCardItem & { homeId: string; selected: true };

type Single = { homeId: string; uuid: string; data: Item };

/** The cards of `uuids`, in this order. `type` and `data` have them by their id. */
type Group = {
  homeId: string;
  homeName: string;
  uuid: null;
  uuids: string[];
  type: Record<string, CardKind>;
  data: Record<string, Item>;
};

export type WidgetFields = Single | Group;

/** What the native host draws a widget from. It may keep fields of its own in it: every save carries them over. */
export type WidgetRecord = WidgetFields & { memberId: string };

/** A record as it is read, which may be anything. */
export type WidgetConfig = Readonly<Record<string, unknown>>;

export const isCardKind = (value: unknown) => value === 'device' || value === 'scene';

export const textOf = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : '');

export const widgetKindOf = (params: WidgetParams): WidgetKind | undefined =>
  [params.index, params.widgetType, params.type, 'scene' in params && 'scene', 'device' in params && 'device'].find(
    (candidate) => isCardKind(candidate) || candidate === 'group',
  );

export function widgetIdOf({ appWidgetId }: WidgetParams) {
  const id = Number(appWidgetId);
  return Number.isFinite(id) && id > 0 ? id : undefined;
}

/** Holds no more than the launch's home when nothing is stored or the text is damaged. */
export function storedConfig({ configJson, homeId }: WidgetParams): WidgetConfig {
  const parsed = checkParseJson<unknown>(configJson);
  return { ...(homeId ? { homeId: textOf(homeId) } : undefined), ...(isObject(parsed) ? parsed : undefined) };
}

/** The fields that a device or scene widget stores. */
export const singleFields = (item: WidgetCardItem, homeId: string): Single => ({
  homeId,
  uuid: item.uuid,
  data: { ...item, homeId, selected: true },
});
