import { textNow } from '#/locales/text';
import { bridge } from '#/platform/bridges';
import type { YsCamera, YsSelfAuth } from '#/service/ys';
import { CHINA } from './accounts';
import { camerasIn } from './cameras';

/** The cameras of an account's first 20 devices, from the native library. Rejects with a text to show. */
export const listCameras = ({ accessKey, accessToken = '', global }: YsSelfAuth) =>
  new Promise<YsCamera[]>((resolve, reject) => {
    const fail = (message?: string) => reject(message || textNow('get_device_list_failed'));
    const library = bridge('YsBridge');
    if (!library?.getDeviceList) return fail();
    const region = String(global || CHINA);
    library.initLib?.(accessKey, region);
    library.setAccessToken?.(accessToken, region);
    const done = (_: unknown, devices: unknown) => {
      const cameras = camerasIn(devices);
      if (cameras) resolve(cameras);
      else fail();
    };
    library.getDeviceList(region, '0', '20', done, fail);
  });
