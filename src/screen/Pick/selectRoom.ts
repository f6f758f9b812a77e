import { pickerShow } from '#/common/overlay/picker';
import { toast } from '#/common/overlay/toast';
import { roomWheels, type PickedRoom } from '#/core/home/roomPicker';
import { getRoomListFromCache } from '#/core/home/rooms';
import { getAndRefreshRoomList } from '#/core/request/operations/room';
import { textNow } from '#/locales/text';
import type { FloorRecord } from '#/service/records';
import type { Scheme } from '#/theme/theme';

type OnSelect = (room: PickedRoom, confirmed: boolean) => void;

/** Floors and rooms on two wheels. Promises the confirmed room; `onSelect` also hears of every turn, unless `confirmOnly`. */
export async function selectRoomPickerShow(
  allFloors: readonly FloorRecord[] | undefined,
  selectedId?: string,
  onSelect?: OnSelect,
  confirmOnly = false,
  scheme?: Scheme,
) {
  const { floors, start, resultOf } = roomWheels(allFloors ?? [], selectedId);
  if (!floors.length) return undefined;
  const data = floors.map(({ name, rooms }) => ({ [name]: rooms.map((room) => room.name) }));
  const selected = start.map((position) => ({ position }));
  let picked: PickedRoom | undefined;
  await pickerShow(textNow('select_room'), selected, data, scheme, (_, confirmed, positions) => {
    const room = resultOf(positions);
    if (confirmed) picked = room;
    if (room && (confirmed || !confirmOnly)) onSelect?.(room, confirmed);
  });
  return picked;
}

const hasRooms = ({ rooms }: FloorRecord) => rooms.length > 0;

/** While this phone knows of no room, the service may. If the home has none, the user is told: the wheels stay closed. */
async function floorsToOffer() {
  const known = getRoomListFromCache();
  if (known.some(hasRooms)) return known;
  const floors = await getAndRefreshRoomList({ loading: true }).catch(() => undefined);
  if (floors && !floors.some(hasRooms)) toast(textNow('combined_no_yet_room'));
  return floors;
}

/** The same with the current home's floors. */
export const selectRoom = async (selectedId?: string, onSelect?: OnSelect, scheme?: Scheme) =>
  selectRoomPickerShow(await floorsToOffer(), selectedId, onSelect, false, scheme);
