import { fieldsIn } from '../fields';
import { text, type Handlers } from '../cloud/handler';
import { deviceRecord } from '../cloud/records';
import { roomsOf } from '../world';

/** What home-screen widgets can show. */
export const card: Handlers<'card'> = {
  cardGetSceneList({ homeId }, context) {
    const home = context.homeWith('member', homeId);
    return home.scenes
      .filter(({ clientClick }) => clientClick === 1)
      .map(({ sceneId, sceneName, iconIndex, structId }) => ({
        uuid: sceneId,
        name: sceneName,
        desc: roomsOf(home).find((room) => room.structId === structId)?.structName,
        iconIndex,
        structId,
      }));
  },

  getDeviceList({ homeId }, context) {
    const home = context.homeWith('member', homeId);
    const categories = text(fieldsIn(context.request.query).deviceCategoryIds).split(',');
    return home.devices
      .map((device) => deviceRecord(home, device))
      .filter(({ categoryId = '', hideStatus }) => categories.includes(categoryId) && !hideStatus)
      .map(({ uuid, name, desc, iconIndex, roomId, categoryId }) => ({ uuid, name, desc, iconIndex, roomId, categoryId }));
  },
};
