import { categories } from '#/device/categories';
import { CategoryEnum } from '#/service/kinds';
import { UnitType } from '#/service/main';
import type { RoomStatusItem } from '#/service/room';
import { deviceChanged } from '../changes';
import type { Context } from '../cloud/context';
import { favour, unfavour } from '../cloud/favourites';
import type { Handlers } from '../cloud/handler';
import { addPicture, choosePicture, dropPicture, pictureList } from '../cloud/pictures';
import { deviceRecord, mayEdit, roomRecord, sceneLists } from '../cloud/records';
import { refuse } from '../cloud/refuse';
import { floorKinds, roomKinds } from '../cloud/structKinds';
import { floorOf, inOrder, managedHome, nameOf, roomOf, roomsInOrder, withSection } from '../cloud/things';
import { funNamed, funOf } from '../device/behaviour';
import { control } from '../device/control';
import { roomsOf, type Device, type Home, type Room } from '../world';

const structOf = (home: Home, structId: string) => floorOf(home, structId) ?? roomOf(home, structId);

const devicesIn = (home: Home, { structId, deviceOrder }: Room) =>
  inOrder(
    home.devices.filter(({ roomId }) => roomId === structId),
    ({ deviceId }) => deviceId,
    deviceOrder,
  );

/** Of a room, or of all rooms of a floor. */
const ofCategory = (home: Home, structId: string, categoryId: string) =>
  (floorOf(home, structId)?.rooms ?? [roomOf(home, structId)])
    .flatMap((each) => devicesIn(home, each))
    .filter((device) => device.categoryId === categoryId);

const readings = [
  ['temp', 'list_block_sensor_hum', 'Temperature', '温度'],
  ['hum', 'list_block_humidifier', 'Humidity', '湿度'],
  ['pm25', 'list_block_sensor_pm25', 'PM2.5', 'PM2.5'],
  ['co2', 'list_block_sensor_co2', 'CO₂', '二氧化碳'],
] as const;

const statusOf = ({ say }: Context, devices: Device[]) =>
  readings.flatMap(([name, iconUrl, english, chinese]): RoomStatusItem | [] => {
    const sensor = devices.find(({ categoryId, values }) => categoryId === CategoryEnum.sensor && name in values);
    return sensor ? { name, iconUrl, title: say(english, chinese), val: `${sensor.values[name]}${funOf(sensor, name)?.unit ?? ''}` } : [];
  });

const structChanged = ({ announce, home }: Context, structId: string) => announce(home.homeId, 'struct_modify', { structId });

const sorting =
  (order: keyof Room & `${string}Order`) =>
  ({ structId, body }: { structId: string; body: readonly string[] }, context: Context) => {
    const sorted = roomOf(managedHome(context), structId);
    sorted[order] = withSection(sorted[order], body);
  };

export const room: Handlers<'room'> & Handlers<'device'> & Handlers<'ai'> & Handlers<'category'> = {
  getStructProperties: ({ structType }, { say }) => ({
    properties: (structType === '1' ? floorKinds : roomKinds).map((kind) => ({ ...kind, name: say(...kind.name) })),
  }),

  getLayerRoomBaseList: (_, context) =>
    context.home.floors.map(({ structId, structName, rooms }) => ({
      uuid: structId,
      name: structName,
      rooms: rooms.map((each) => roomRecord(context, each)),
    })),

  getRoomList({ layerId }, context) {
    const { home } = context;
    const rooms = ['', '-1'].includes(layerId) ? roomsInOrder(home) : (floorOf(home, layerId)?.rooms ?? []);
    return { rooms: rooms.map((each) => roomRecord(context, each)) };
  },

  getRoomDetail({ roomId }, context) {
    const { home } = context;
    const shown = roomOf(home, roomId);
    const devices = devicesIn(home, shown);
    const scenes = inOrder(
      home.scenes.filter(({ structId }) => structId === roomId),
      ({ sceneId }) => sceneId,
      shown.sceneOrder,
    );
    return {
      ...roomRecord(context, shown),
      ...sceneLists(context, scenes),
      deviceList: devices.map((device) => deviceRecord(home, device)),
      sortCategoryIds: shown.categoryOrder ?? categories.map(({ uuid }) => uuid),
      statusList: statusOf(context, devices),
    };
  },

  getRoomConfigDTO({ roomId }, context) {
    const shown = roomOf(context.home, roomId);
    const { name, bgIndex, bgUrl } = roomRecord(context, shown);
    const properties = Object.fromEntries(roomKinds.map((kind) => [kind.id, context.say(...kind.name)]));
    return {
      roomName: name,
      bgIndex,
      bgUrl,
      canEdit: mayEdit(context),
      properties,
      propertyName: properties[shown.propertyId ?? ''] ?? '',
    };
  },

  getRoomQuickDeviceListDTO: ({ structId, categoryId }, { home }) => ({
    list: ofCategory(home, structId, categoryId).map((device) => deviceRecord(home, device)),
  }),

  changeStructCategoryFun({ structId, categoryId, funNo, funVal }, context) {
    const { home } = context;
    for (const device of ofCategory(home, structId, categoryId)) {
      const fun = device.online && funNamed(device, funNo);
      if (fun && fun.canControl) control(context, home, device.deviceId, fun.funNo, funVal);
    }
  },

  modifyStructName({ structId, name }, context) {
    const home = managedHome(context);
    structOf(home, structId).structName = nameOf(name);
    structChanged(context, structId);
    // Their records bear the room's name.
    for (const device of home.devices.filter(({ roomId }) => roomId === structId)) deviceChanged(context, home, device);
  },

  modifyStructProperty({ structId, propertyId }, context) {
    const home = managedHome(context);
    const kind = (floorOf(home, structId) ? floorKinds : roomKinds).find(({ id }) => id === propertyId);
    structOf(home, structId).propertyId = kind?.id ?? refuse('There is no such kind.', '属性不存在');
    structChanged(context, structId);
  },

  topStruct({ id }, context) {
    const home = managedHome(context);
    roomOf(home, id);
    for (const floor of home.floors) floor.rooms = inOrder(floor.rooms, ({ structId }) => structId, [id]);
    structChanged(context, id);
  },

  favRoom: ({ ids }, context) =>
    favour(
      context,
      UnitType.room,
      ids.map((id) => roomOf(context.home, id).structId),
    ),
  unFavRoom: ({ ids }, context) => unfavour(context, UnitType.room, ids),

  sortRoomDevices: sorting('deviceOrder'),
  sortRoomScenes: sorting('sceneOrder'),
  sortStructCategories: sorting('categoryOrder'),

  getRoomSelfImgListDTO: ({ roomId }, context) => pictureList(context, roomOf(context.home, roomId)),
  uploadStructImgBig: (fields, context) => addPicture(context, roomOf(managedHome(context), fields.structId), fields),

  modifyStructBgImg(fields, context) {
    choosePicture(roomOf(managedHome(context), fields.structId), fields);
    structChanged(context, fields.structId);
  },

  delSelfImg({ id }, context) {
    const bare = dropPicture(context, roomsOf(managedHome(context)), id);
    if (bare) structChanged(context, bare.structId);
  },
};
