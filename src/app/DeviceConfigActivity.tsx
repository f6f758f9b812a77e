import { useEffect } from 'react';
import { getDeviceCacheByDeviceId } from '#/core/home/devices';
import { ServiceApi } from '#/core/request/ServiceApi';
import { Navigation } from '#/navigation/Navigation';
import { os } from '#/platform/deviceInfo';
import type { LaunchProps } from '#/platform/launch';
import { configRoutes } from './routes';
import { startWindow } from './start';
import { Window } from './Window';

/** The second window: it sets up one widget of the phone's home screen, or shows the settings of one device. */
export function DeviceConfigActivity(launch: LaunchProps) {
  return (
    <Window isDark={launch.isDark} start={startWindow}>
      <Running {...launch} />
    </Window>
  );
}

function Running(launch: LaunchProps) {
  const { pageName, deviceId } = launch;
  const name = pageName === 'widgetConfigure' ? 'WidgetConfigureScreen' : 'DeviceSetting';
  useEffect(() => {
    // On Android this window shares the main one's stores, if that one is running. A failure is told by the call.
    if (deviceId && (os !== 'android' || !getDeviceCacheByDeviceId(deviceId))) ServiceApi.getDeviceDetail({ deviceId }).catch(() => {});
  }, [deviceId]);
  return <Navigation routes={configRoutes} initialState={{ routes: [{ name, params: { ...launch } }] }} />;
}
