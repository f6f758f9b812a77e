import { useBusValue } from '#/core/events/useBusValue';
import { deviceListCache } from '#/core/home/devices';
import { sceneListCache } from '#/core/home/scenes';
import { ResultTypeEnum } from '../form/enums';

/** Whether the device or scene that a row is about has been deleted meanwhile. A scene with such an action can't be saved. */
export const useIsGone = (kind: number, id: string) =>
  useBusValue([kind === ResultTypeEnum.Scene ? `scene_refresh_${id}` : `device_refresh_${id}`], () => {
    if (kind === ResultTypeEnum.Scene) return sceneListCache.isRemoved(id);
    return kind === ResultTypeEnum.Device && deviceListCache.isRemoved(id);
  });
