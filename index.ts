// Sets up what the other modules count on, such as the loading of a screen's code.
import 'expo';
// Early, for it begins to open the store of the token.
import '#/platform/secure';
import '#/platform/GestureRoot';
import { LogBox } from 'react-native';
import { DeviceConfigActivity } from '#/app/DeviceConfigActivity';
import { appHost } from '#/app/host';
import { Main } from '#/app/Main';
import { allRoutes } from '#/app/routes';
import { addListener } from '#/core/events/bus';
import { changeDeviceFunVal } from '#/core/partner/changeDeviceFunVal';
import { useDeviceFunValMap } from '#/core/home/values';
import { installHost } from '#/core/host';
import { ServiceApi } from '#/core/request/ServiceApi';
import { registerRoutes } from '#/navigation/screens';
import { registerRoots } from '#/platform/launch';
import { keepSplash } from '#/platform/splash';
import { usePageDevice } from '#/screen/Device/page/context';

installHost(appHost);
keepSplash();
LogBox.ignoreAllLogs();
registerRoutes(allRoutes);
registerRoots({ Main: () => Main, DeviceConfigActivity: () => DeviceConfigActivity });

// Downloaded device panels can import nothing: they find what they may use on the global object.
Object.assign(globalThis, {
  useDevice: usePageDevice,
  useDeviceFunValMap,
  changeDeviceFunVal,
  addOpenPanelNotificationListener: ((key, hear) =>
    addListener(key, (payload) => {
      // A listener that throws would cut off the app's own.
      try {
        hear(payload);
      } catch (error) {
        console.error(`A panel's listener of "${key}" failed.`, error);
      }
    })) satisfies typeof addListener,
  disconnectOpenPanelNotification: (query: Record<string, unknown> = {}) => ServiceApi.endOpenPanelDeviceNotify({ body: query }),
});
