import { useEffect } from 'react';
import { useToken } from '#/core/account/session';
import { addListener } from '#/core/events/bus';
import { getDeviceCacheByDeviceId } from '#/core/home/devices';
import { ServiceApi } from '#/core/request/ServiceApi';
import { closeWindow } from '#/navigation/closeWindow';
import { Navigation } from '#/navigation/Navigation';
import type { WindowKind } from '#/navigation/row';
import { bridge } from '#/platform/bridges';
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
  const kind = launch.pageName === 'widgetConfigure' ? 'widget' : 'settings';
  return useToken() === '' ? <SignedOut kind={kind} /> : <SignedIn kind={kind} launch={launch} />;
}

/** Only the main window can sign in. It takes over, also when the login expires while this one is open. */
function SignedOut({ kind }: { kind: WindowKind }) {
  useEffect(() => {
    bridge('ActivityBridge')?.openMainActivity?.();
    closeWindow(kind);
  }, [kind]);
  return null;
}

function SignedIn({ kind, launch }: { kind: WindowKind; launch: LaunchProps }) {
  const { deviceId } = launch;
  const name = kind === 'widget' ? 'WidgetConfigureScreen' : 'DeviceSetting';
  useEffect(() => addListener('home_del', () => closeWindow(kind)).remove, [kind]);
  useEffect(() => {
    // On Android this window shares the main one's stores, if that one is running. `ServiceApi` tells the user of a failure.
    if (deviceId && (os !== 'android' || !getDeviceCacheByDeviceId(deviceId))) ServiceApi.getDeviceDetail({ deviceId }).catch(() => {});
  }, [deviceId]);
  return <Navigation routes={configRoutes} initialState={{ routes: [{ name, params: { ...launch } }] }} />;
}
