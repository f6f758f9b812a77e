import type { Handlers } from '../cloud/handler';
import { deviceOf } from '../cloud/things';
import { reportProgress } from '../device/control';

export const yhj: Handlers<'yhj'> = {
  /** Asks the maker's cloud what the window does. */
  syncDeviceFuns({ homeDeviceId }, context) {
    reportProgress(context, context.home, deviceOf(context.home, homeDeviceId));
  },
};
