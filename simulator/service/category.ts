import { categories } from '#/device/categories';
import { UnitType } from '#/service/main';
import { buttonsOf, categoryRecord, settingsOf } from '../cloud/categories';
import type { Context } from '../cloud/context';
import { favour, unfavour } from '../cloud/favourites';
import type { Handlers } from '../cloud/handler';
import { addPicture, choosePicture, dropPicture, pictureList } from '../cloud/pictures';
import { deviceRecord } from '../cloud/records';
import { refuse } from '../cloud/refuse';
import { inOrder, managedHome, withSection } from '../cloud/things';
import { control } from '../device/control';
import { funNamed, isOn } from '../device/behaviour';
import { turning } from '../device/light';
import { roomsOf, type Home } from '../world';

const recordOf = (context: Context, categoryId: string) =>
  categoryRecord(context, categoryId) ?? refuse('This category does not exist.', '分类不存在');

const editable = (context: Context, categoryId: string) => settingsOf(managedHome(context), recordOf(context, categoryId).uuid);

const devicesOf = (home: Home, categoryId: string) => home.devices.filter((device) => device.categoryId === categoryId);

const presentIn = (home: Home) => categories.map(({ uuid }) => uuid).filter((uuid) => devicesOf(home, uuid).length > 0);

export const category: Handlers<'category'> & Handlers<'room'> & Handlers<'device'> = {
  getCategoryList: (_, context) => ({
    list: inOrder(presentIn(context.home), String, context.home.categoryOrder).map((uuid) => recordOf(context, uuid)),
  }),

  getCategoryDetail({ categoryId }, context) {
    const { home } = context;
    const { deviceOrder, roomOrder } = home.categories?.[categoryId] ?? {};
    const devices = inOrder(devicesOf(home, categoryId), ({ deviceId }) => deviceId, deviceOrder);
    const rooms = roomsOf(home)
      .map(({ structId }) => structId)
      .filter((structId) => devices.some(({ roomId }) => roomId === structId));
    return {
      ...recordOf(context, categoryId),
      deviceList: devices.map((device) => deviceRecord(home, device)),
      sortStructIds: inOrder(rooms, String, roomOrder),
    };
  },

  topCategory({ categoryId }, context) {
    const home = managedHome(context);
    home.categoryOrder = [...new Set([recordOf(context, categoryId).uuid, ...(home.categoryOrder ?? [])])];
  },

  favCategory: ({ ids }, context) =>
    favour(
      context,
      UnitType.category,
      ids.map((id) => recordOf(context, id).uuid),
    ),
  unFavCategory: ({ ids }, context) => unfavour(context, UnitType.category, ids),

  triggerCategoryBtn({ btnId }, context) {
    const { home } = context;
    const { categoryId, funNo, funVal } =
      presentIn(home)
        .flatMap(buttonsOf)
        .find((each) => each.btnId === btnId) ?? refuse('This button does not exist.', '按钮不存在');
    for (const device of devicesOf(home, categoryId)) {
      const write = funNo === 'switch' ? turning(device, isOn(funVal)) : { funNo, funVal };
      const fun = device.online && funNamed(device, write.funNo);
      if (fun) control(context, home, device.deviceId, fun.funNo, write.funVal, () => {});
    }
  },

  sortCategoryRooms({ categoryId, body }, context) {
    const settings = editable(context, categoryId);
    settings.roomOrder = withSection(settings.roomOrder, body);
  },

  sortCategoryDevices({ categoryId, body }, context) {
    const settings = editable(context, categoryId);
    settings.deviceOrder = withSection(settings.deviceOrder, body);
  },

  getCategorySelfImgListDTO: ({ categoryId }, context) => pictureList(context, context.home.categories?.[categoryId] ?? {}),
  uploadCategoryImgBig: (fields, context) => addPicture(context, editable(context, fields.categoryId), fields),
  modifyCategoryBgImg: (fields, context) => choosePicture(editable(context, fields.categoryId), fields),
  delCategorySelfImg: ({ id }, context) => void dropPicture(context, Object.values(managedHome(context).categories ?? {}), id),
};
