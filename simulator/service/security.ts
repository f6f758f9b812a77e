import type { Handlers } from '../cloud/handler';
import { deviceOf } from '../cloud/things';
import { reportProgress } from '../device/control';

export const security: Handlers<'security'> = {
  syncTime: ({ deviceId }, context) => reportProgress(context, context.home, deviceOf(context.home, deviceId)),
};
