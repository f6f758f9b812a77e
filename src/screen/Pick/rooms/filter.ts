import { matches } from '#/core/format/matches';
import type { PickRow } from '../records/options';

/** An empty list lets everything through. */
export type RoomCategoryFilter = { roomIds: readonly string[]; categoryIds: readonly string[] };

export const noFilter: RoomCategoryFilter = { roomIds: [], categoryIds: [] };

export const isFiltering = ({ roomIds, categoryIds }: RoomCategoryFilter) => roomIds.length + categoryIds.length > 0;

const admits = (chosen: readonly string[], ...own: (string | undefined)[]) => chosen.length === 0 || chosen.some((id) => own.includes(id));

export const narrowed = <Row extends PickRow>(rows: readonly Row[], { roomIds, categoryIds }: RoomCategoryFilter, search = '') =>
  rows.filter((row) => admits(roomIds, row.structId, row.roomId) && admits(categoryIds, row.categoryId) && matches(row.name, search));
