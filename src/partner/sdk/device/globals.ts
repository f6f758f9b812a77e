// Each function hands its call on to the app's global of the same name, if there is one at that moment.
import type { addListener } from '#/core/events/bus';
import type { FunVal } from '#/core/home/control';
import { toFunKey } from '#/service/funKey';
import type { DeviceRecord } from '#/service/records';
import { useDeviceFunValMapStore, useDeviceStore, type Values } from './stores';
import { writeWithoutApp } from './writeWithoutApp';

type Control = [deviceId: string, funNo: string, value: FunVal | undefined, hold?: boolean, storeOnly?: boolean];

/** Built panels call these with these positions, so they can't change. */
export type PanelGlobals = {
  useDevice: (deviceId?: string, options?: unknown) => Partial<DeviceRecord>;
  useDeviceFunValMap: (deviceId: string) => Values;
  changeDeviceFunVal: (...given: [...Control, unused?: undefined, sendOnly?: boolean]) => Promise<void>;
  addOpenPanelNotificationListener: typeof addListener;
  disconnectOpenPanelNotification: (query?: Record<string, unknown>) => Promise<unknown>;
};

const app: typeof globalThis & Partial<PanelGlobals> = globalThis;

const reportMissing = (name: keyof PanelGlobals) => console.error(`主包未将 \`${name}\` 方法暴露到 \`global\` 对象上`);

const useOwnDevice = () => useDeviceStore();
const useOwnValues = () => useDeviceFunValMapStore();

export function useDevice(deviceId?: string, options?: unknown): Partial<DeviceRecord> {
  'use no memo';
  return (app.useDevice ?? useOwnDevice)(deviceId, options);
}

export function useDeviceFunValMap(deviceId: string): Values {
  'use no memo';
  return (app.useDeviceFunValMap ?? useOwnValues)(deviceId);
}

/** Never throws. `hold` holds back other reported values for a while; `storeOnly` doesn't send, `sendOnly` doesn't show. */
export function changeDeviceFunVal(...[deviceId, funNo, value, hold, storeOnly, sendOnly]: [...Control, sendOnly?: boolean]) {
  try {
    if (app.changeDeviceFunVal) return app.changeDeviceFunVal(deviceId, funNo, value, hold, storeOnly, undefined, sendOnly);
    if (value != null) writeWithoutApp(deviceId, { funNo: toFunKey(funNo), value, hold, storeOnly, sendOnly });
  } catch {
    // A failed write must not end the panel.
  }
  return undefined;
}

export function addOpenPanelNotificationListener(...given: Parameters<typeof addListener>) {
  if (!app.addOpenPanelNotificationListener) reportMissing('addOpenPanelNotificationListener');
  return app.addOpenPanelNotificationListener?.(...given);
}

export function disconnectOpenPanelNotification(query?: Record<string, unknown>) {
  if (app.disconnectOpenPanelNotification) return app.disconnectOpenPanelNotification(query);
  reportMissing('disconnectOpenPanelNotification');
  return Promise.reject(new Error('disconnectOpenPanelNotification 未定义'));
}
