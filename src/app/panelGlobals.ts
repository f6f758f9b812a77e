// A partner's panel can import nothing of the app but the SDK, which finds these five on the global object.
import { panelDeviceId } from '#/core/channel/panel';
import { addListener } from '#/core/events/bus';
import { applyWrites } from '#/core/home/control';
import { useDevice } from '#/core/home/useDevice';
import { useDeviceFunValMap } from '#/core/home/values';
import { ServiceApi } from '#/core/request/ServiceApi';
import type { PanelGlobals } from '#/partner/sdk/device/globals';
import { usePageDevice } from '#/screen/Device/page/context';
import { toFunKey } from '#/service/funKey';

function useShownDevice(deviceId?: string) {
  const ofPage = usePageDevice();
  const ofPanel = useDevice(panelDeviceId() || deviceId);
  return ofPage.uuid ? ofPage : ofPanel;
}

/** A copy, because a panel may write into it. */
function useValuesCopy(deviceId: string) {
  return { ...useDeviceFunValMap(deviceId) };
}

export const panelGlobals: PanelGlobals = {
  useDevice: useShownDevice,
  useDeviceFunValMap: useValuesCopy,
  async changeDeviceFunVal(deviceId, funNo, value, hold, storeOnly, _unused, sendOnly) {
    if (value != null) applyWrites(deviceId, [{ funNo: toFunKey(funNo), value, hold, storeOnly, sendOnly }]);
  },
  addOpenPanelNotificationListener: (key, callback) =>
    addListener(key, (payload) => {
      // A listener that throws would cut off the app's own.
      try {
        callback(payload);
      } catch (error) {
        console.error(`A panel's listener of "${key}" failed.`, error);
      }
    }),
  disconnectOpenPanelNotification: (query = {}) => ServiceApi.endOpenPanelDeviceNotify({ body: query }),
};
