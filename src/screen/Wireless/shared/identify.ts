import { checkBLEConnected, identifyDevice } from '#/core/bluetooth/BLEUtil';
import { attempt } from '#/core/bluetooth/radio';
import { ServiceApi } from '#/core/request/ServiceApi';

/** Makes a new device show which one it is: over the Bluetooth link while one is up, else through the service. Never rejects. */
export const identify = (serial: string) =>
  attempt(async () => ((await checkBLEConnected()) ? identifyDevice() : ServiceApi.fixDeviceBySn({ id: serial })));
