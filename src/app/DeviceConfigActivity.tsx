import { configRoutes } from '#/navigation/configRoutes';
import { Navigation } from '#/navigation/Navigation';
import type { LaunchProps } from '#/platform/launch';
import { startWindow } from './start';
import { Window } from './Window';

/** The second window: it sets up one widget of the phone's home screen, or shows the settings of one device. */
export function DeviceConfigActivity(launch: LaunchProps) {
  const name = launch.pageName === 'widgetConfigure' ? 'WidgetConfigureScreen' : 'DeviceSetting';
  return (
    <Window isDark={launch.isDark} start={startWindow}>
      <Navigation routes={configRoutes} initialState={{ routes: [{ name, params: { ...launch } }] }} />
    </Window>
  );
}
