import { useBusValue } from '#/core/events/useBusValue';
import { ResultTypeEnum } from '../form/enums';
import { isGone } from '../form/targets';

/** Whether the device or scene that a row is about has been deleted meanwhile. */
export const useIsGone = (kind: number | undefined, id: string) =>
  useBusValue([kind === ResultTypeEnum.Scene ? `scene_refresh_${id}` : `device_refresh_${id}`], () => isGone({ kind, id }));
