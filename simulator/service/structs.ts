// Adding, changing, ordering and deleting floors and rooms.
import { UnitType } from '#/service/main';
import { deviceChanged, sceneChanged } from '../changes';
import { hasRight, type Context } from '../cloud/context';
import { unfavour } from '../cloud/favourites';
import { fileUrl } from '../cloud/files';
import { text, type Handlers } from '../cloud/handler';
import { choosePicture } from '../cloud/pictures';
import { counted } from '../cloud/records';
import { refuse } from '../cloud/refuse';
import { floorOf, inOrder, nameOf, roomOf, roomsInOrder } from '../cloud/things';
import { newId, roomsOf, type Floor, type Home, type Room, type Struct } from '../world';

const idOf = ({ structId }: Struct) => structId;
const isWholeHome = (layerId: string) => layerId === '' || layerId === '-1';
const existingFloor = (home: Home, floorId: string) => floorOf(home, floorId) ?? refuse('This floor does not exist.', '楼层不存在');
const floorWith = (home: Home, room: Room) => home.floors.find(({ rooms }) => rooms.includes(room));
const devicesIn = (home: Home, structId: string) => home.devices.filter(({ roomId }) => roomId === structId);

const structChanged = ({ announce }: Context, { homeId }: Home, structId: string) => announce(homeId, 'struct_modify', { structId });

function addFloor({ world }: Context, home: Home, structName: string) {
  const floor: Floor = { structId: newId(world), structName, rooms: [] };
  home.floors.push(floor);
  return floor;
}

/** What stood in it stays in the home, without a room. */
function vacate(context: Context, home: Home, { structId }: Struct) {
  for (const device of devicesIn(home, structId)) deviceChanged(context, home, Object.assign(device, { roomId: '' }));
  for (const scene of home.scenes.filter((each) => each.structId === structId))
    sceneChanged(context, home, Object.assign(scene, { structId: '' }));
  unfavour({ home, account: context.account }, UnitType.room, [structId]);
}

export const structs: Handlers<'home'> & Handlers<'room'> = {
  getLayerManageList({ homeId }, { homeWith, account, say }) {
    const home = homeWith('member', homeId);
    return {
      canAdd: hasRight(home, account, 'rooms'),
      lst: home.floors.map(({ structId, structName, propertyId, rooms }) => ({
        structId,
        structName,
        structDesc: say(counted(rooms.length, 'room'), `${rooms.length}个房间`),
        structPropertyId: propertyId,
      })),
    };
  },

  getRoomManageList({ homeId, layerId }, context) {
    const home = context.homeWith('member', homeId);
    return {
      canAdd: hasRight(home, context.account, 'rooms'),
      lst: (isWholeHome(layerId) ? roomsInOrder(home) : existingFloor(home, layerId).rooms).map((room) => {
        const floor = floorWith(home, room);
        const devices = devicesIn(home, room.structId).length;
        return {
          structId: room.structId,
          structName: room.structName,
          structDesc: `${floor?.structName} · ${context.say(counted(devices, 'device'), `${devices}个设备`)}`,
          parentId: floor?.structId,
          structPropertyId: room.propertyId,
          bgIndex: room.bgIndex,
          bgImgPath: fileUrl(context, room.bgFileId),
        };
      }),
    };
  },

  addOrUpdateLayer(fields, context) {
    const home = context.homeWith('rooms', fields.homeId);
    const structName = nameOf(fields.structName);
    const floor = text(fields.structId) ? existingFloor(home, text(fields.structId)) : addFloor(context, home, structName);
    Object.assign(floor, { structName, propertyId: text(fields.structPropertyId) || undefined });
    structChanged(context, home, floor.structId);
  },

  /** A room that is saved without a floor goes to the first one, also when it had another. */
  addOrUpdateRoom(fields, context) {
    const home = context.homeWith('rooms', fields.homeId);
    const structName = nameOf(fields.structName);
    const parentId = text(fields.parentId);
    const room: Room = text(fields.structId) ? roomOf(home, fields.structId) : { structId: newId(context.world), structName };
    const named = isWholeHome(parentId) ? undefined : existingFloor(home, parentId);
    choosePicture(room, { imgIndex: text(fields.bgIndex), imgPath: text(fields.bgImgPath).replace(/.*\//, '') });
    Object.assign(room, { structName, propertyId: text(fields.structPropertyId) || undefined });

    const from = floorWith(home, room);
    const to = named ?? home.floors[0] ?? addFloor(context, home, context.say('Ground floor', '一楼'));
    if (from !== to) {
      if (from) from.rooms = from.rooms.filter((each) => each !== room);
      to.rooms.push(room);
    }
    structChanged(context, home, room.structId);
    // Their records bear the room's name.
    for (const device of devicesIn(home, room.structId)) deviceChanged(context, home, device);
  },

  /** A floor takes its rooms with it. */
  delStructs({ homeId, structIds }, context) {
    const home = context.homeWith('rooms', homeId);
    const gone = structIds.flatMap((id): Struct[] => {
      const floor = floorOf(home, id);
      return floor ? [floor, ...floor.rooms] : [roomOf(home, id)];
    });
    home.floors = home.floors.filter((floor) => !gone.includes(floor));
    for (const floor of home.floors) floor.rooms = floor.rooms.filter((room) => !gone.includes(room));
    for (const struct of gone) vacate(context, home, struct);
    for (const id of structIds) structChanged(context, home, id);
  },

  sortStruct({ homeId, ids, type, sortType }, context) {
    const home = context.homeWith('rooms', homeId);
    if (type === '1') home.floors = inOrder(home.floors, idOf, ids);
    else for (const floor of home.floors) floor.rooms = inOrder(floor.rooms, idOf, ids);
    if (type === '2' && sortType === '1') home.roomOrder = inOrder(roomsOf(home), idOf, ids).map(idOf);
    structChanged(context, home, ids[0] ?? '');
  },
};
