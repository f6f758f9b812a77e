import { isCutOff } from '../channel/cutOff';
import { localIdOf } from '../channel/local';
import { useBusValue } from '../events/useBusValue';

/** Whether the phone gets no values of this device any more. The local host still sends those of its own devices. */
export const isUnreachable = (deviceId: string) => isCutOff() && !localIdOf(deviceId);

export const useIsUnreachable = (deviceId: string) => useBusValue(['cut_off_change', 'ws_reg_change'], () => isUnreachable(deviceId));
