import { device } from '#/service/device';
import { call, type CallOptions } from '../call';

export const securityOperations = {
  /** The alarm device that is bound to a host, if any. */
  async getHostSecurityDeviceHomeDeviceId(fields: { hostId: string }, options?: CallOptions) {
    const bound = await call(device.getHostSecurityDeviceHomeDeviceId, fields, options);
    return typeof bound === 'string' ? bound : bound?.homeDeviceId || bound?.deviceId;
  },
};
