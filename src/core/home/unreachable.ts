import { isCutOff } from '../channel/cutOff';
import { localIdOf } from '../channel/local';
import { useBusValue } from '../events/useBusValue';

/** Whether nobody tells the phone any more how this device is. The local host goes on telling of its own. */
export const isUnreachable = (deviceId: string) => isCutOff() && !localIdOf(deviceId);

export const useIsUnreachable = (deviceId: string) => useBusValue(['cut_off_change', 'ws_reg_change'], () => isUnreachable(deviceId));
