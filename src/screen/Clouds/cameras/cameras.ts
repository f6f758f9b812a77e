import type { YsCamera, YsRegisteredCamera } from '#/service/ys';

type NativeCamera = { deviceSerial: string; cameraNo: number; cameraName?: string; cameraCover?: string };
export type NativeDevice = Pick<YsCamera, 'category' | 'deviceType' | 'status'> & { cameraInfoList?: NativeCamera[] | null };

/** One camera for each channel in the native library's device list, which is JSON text on Android. Undefined if it is malformed. */
export function camerasIn(list: unknown): YsCamera[] | undefined {
  try {
    const devices: NativeDevice[] = typeof list === 'string' ? JSON.parse(list) : list;
    return devices.flatMap(({ category, deviceType, status, cameraInfoList }) =>
      (cameraInfoList ?? []).map(({ deviceSerial, cameraNo, cameraName, cameraCover }) => ({
        deviceSerial,
        cameraNo,
        name: cameraName ?? '',
        category,
        deviceType,
        status,
        deviceCover: cameraCover,
      })),
    );
  } catch {
    return undefined;
  }
}

export const registeredAs = (camera: YsCamera, registered: readonly Partial<YsRegisteredCamera>[]) =>
  registered
    .filter(({ deviceSerial, cameraNo }) => deviceSerial === camera.deviceSerial && String(cameraNo) === String(camera.cameraNo))
    .at(-1);
