// What is chosen in a share, as pure functions over its form.
import type { Translate } from '#/screen/Pick/time/texts';
import type { SharedFloor, ShareInfo } from '#/service/auth';

/** What tells the rows of a share's lists apart. */
export const SHARE_KEYS = ['layerId', 'roomId', 'uuid'];

const isSelected = ({ selected }: { selected?: boolean }) => !!selected;
const roomsOf = ({ lstLayer = [] }: ShareInfo) => lstLayer.flatMap(({ lstRoom = [] }) => lstRoom);

const withWholeFloor = (floor: SharedFloor, selected: boolean) => ({
  ...floor,
  selected,
  lstRoom: floor.lstRoom?.map((room) => ({ ...room, selected })),
});

/** Ticks one floor with its rooms, or without `layerId` all of them. */
export const selectFloors = (form: ShareInfo, selected: boolean, layerId?: string): ShareInfo => ({
  ...form,
  lstLayer: form.lstLayer?.map((floor) => (layerId === undefined || floor.layerId === layerId ? withWholeFloor(floor, selected) : floor)),
});

const tickFloor = (floor: SharedFloor) => (floor.lstRoom?.length ? { ...floor, selected: floor.lstRoom.every(isSelected) } : floor);

export const selectRoom = (form: ShareInfo, selected: boolean, layerId: string, roomId: string): ShareInfo => ({
  ...form,
  lstLayer: form.lstLayer?.map((floor) =>
    floor.layerId === layerId
      ? tickFloor({ ...floor, lstRoom: floor.lstRoom?.map((room) => (room.roomId === roomId ? { ...room, selected } : room)) })
      : floor,
  ),
});

/**
 * A floor that the user has changed is ticked exactly when all its rooms are, also when another phone has changed it meanwhile.
 * Any other stays as it is: one that is shared as a whole keeps its tick when it gets a new room.
 */
export function tickChangedFloors(share: ShareInfo, opened: ShareInfo, edited: ShareInfo): ShareInfo {
  const textOf = ({ lstLayer }: ShareInfo, layerId: string) => JSON.stringify(lstLayer?.find((floor) => floor.layerId === layerId));
  const isChanged = ({ layerId }: SharedFloor) => textOf(opened, layerId) !== textOf(edited, layerId);
  return { ...share, lstLayer: share.lstLayer?.map((floor) => (isChanged(floor) ? tickFloor(floor) : floor)) };
}

/** Without the floors and rooms that aren't offered any more, because another phone has deleted them. */
export const withoutDeleted = (share: ShareInfo, { lstLayer: offered = [] }: ShareInfo): ShareInfo => ({
  ...share,
  lstLayer: share.lstLayer?.flatMap((floor) => {
    const now = offered.find(({ layerId }) => layerId === floor.layerId);
    const isThere = ({ roomId }: { roomId?: string }) => !!now?.lstRoom?.some((room) => room.roomId === roomId);
    return now ? { ...floor, lstRoom: floor.lstRoom?.filter(isThere) } : [];
  }),
});

/** Ticks one category, or without `uuid` all of them. */
export const selectCategories = (form: ShareInfo, selected: boolean, uuid?: string): ShareInfo => ({
  ...form,
  lstCategory: form.lstCategory?.map((category) => (uuid === undefined || category.uuid === uuid ? { ...category, selected } : category)),
});

export const hasAllRooms = (form: ShareInfo) => [...(form.lstLayer ?? []), ...roomsOf(form)].every(isSelected);
export const hasAnyRoom = (form: ShareInfo) => [...(form.lstLayer ?? []), ...roomsOf(form)].some(isSelected);
export const hasAllCategories = ({ lstCategory = [] }: ShareInfo) => lstCategory.every(isSelected);
export const hasAnyCategory = ({ lstCategory = [] }: ShareInfo) => lstCategory.some(isSelected);

export function roomsSummary(form: ShareInfo, t: Translate) {
  const count = roomsOf(form).filter(isSelected).length;
  if (form.lstLayer && count === roomsOf(form).length) return t('all_rooms');
  return t(count === 1 ? 'shared_room_one' : 'shared_room_count', { count });
}

export function categoriesSummary(form: ShareInfo, t: Translate) {
  const count = form.lstCategory?.filter(isSelected).length ?? 0;
  if (count === form.lstCategory?.length) return t('all_categories');
  return t(count === 1 ? 'shared_category_one' : 'shared_category_count', { count });
}
